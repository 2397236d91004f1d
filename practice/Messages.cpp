#include "practice/Messages.h"

#include <google/protobuf/descriptor.h>
#include <google/protobuf/descriptor.pb.h>
#include <google/protobuf/dynamic_message.h>
#include <google/protobuf/util/json_util.h>

#include <fstream>
#include <memory>
#include <regex>
#include <stdexcept>

namespace practice {

namespace {

struct Schema {
    Schema()
    {
        std::ifstream in(SCHEMA_DESCRIPTORS, std::ios::binary);
        google::protobuf::FileDescriptorSet set;
        if (!set.ParseFromIstream(&in))
            throw std::runtime_error(std::string("no schema in ") + SCHEMA_DESCRIPTORS);
        for (const auto& file : set.file())
            pool.BuildFile(file);
    }
    google::protobuf::DescriptorPool pool;
    google::protobuf::DynamicMessageFactory factory;
};

std::unique_ptr<google::protobuf::Message> make(const std::string& message)
{
    static auto* const schema = new Schema;
    const auto* const type = schema->pool.FindMessageTypeByName(message);
    if (!type)
        throw std::runtime_error("the schema has no message " + message);
    return std::unique_ptr<google::protobuf::Message>(schema->factory.GetPrototype(type)->New());
}

std::unique_ptr<google::protobuf::Message> read(const std::string& message, const std::string& bytes)
{
    auto record = make(message);
    if (!record->ParseFromString(bytes))
        throw std::runtime_error("these bytes are no " + message);
    return record;
}

// Calls with each record at any depth, and each of its fields that are set.
template <class Visit>
void visit(google::protobuf::Message& record, const Visit& each)
{
    const auto& inside = *record.GetReflection();
    std::vector<const google::protobuf::FieldDescriptor*> fields;
    inside.ListFields(record, &fields);
    for (const auto* const field : fields) {
        each(record, inside, field);
        if (field->type() != google::protobuf::FieldDescriptor::TYPE_MESSAGE)
            continue;
        if (!field->is_repeated())
            visit(*inside.MutableMessage(&record, field), each);
        else
            for (int i = 0; i < inside.FieldSize(record, field); ++i)
                visit(*inside.MutableRepeatedMessage(&record, field, i), each);
    }
}

template <class Number>
Number limit(bool high)
{
    return high ? std::numeric_limits<Number>::max() : std::numeric_limits<Number>::lowest();
}

}

std::string rewritten(const std::string& message, const std::string& bytes, const Rewrite& change)
{
    const auto record = read(message, bytes);
    visit(*record, [&](google::protobuf::Message& part, const auto& inside, const auto* field) {
        if (field->type() == google::protobuf::FieldDescriptor::TYPE_STRING && !field->is_repeated())
            inside.SetString(&part, field, change(field->full_name(), inside.GetString(part, field)));
    });
    return record->SerializeAsString();
}

std::string atTheLimits(const std::string& message, const std::string& bytes, const std::function<bool()>& high)
{
    using Field = google::protobuf::FieldDescriptor;
    static const std::regex amount(
        "money|price|pay|salary|cap|score|count|num|total|win|loss|power|exp|value|blood|time", std::regex::icase);
    const auto record = read(message, bytes);
    visit(*record, [&](google::protobuf::Message& part, const auto& inside, const auto* field) {
        if (field->is_repeated() || field->name().ends_with("Id") || !std::regex_search(field->name(), amount))
            return;
        switch (field->cpp_type()) {
        case Field::CPPTYPE_INT32:
            return inside.SetInt32(&part, field, limit<std::int32_t>(high()));
        case Field::CPPTYPE_INT64:
            return inside.SetInt64(&part, field, limit<std::int64_t>(high()));
        case Field::CPPTYPE_FLOAT:
            return inside.SetFloat(&part, field, limit<float>(high()));
        default:
            return;
        }
    });
    return record->SerializeAsString();
}

std::string encode(const std::string& message, const std::string& json)
{
    const auto record = make(message);
    google::protobuf::util::JsonParseOptions options;
    options.ignore_unknown_fields = false;
    const auto status = google::protobuf::util::JsonStringToMessage(json, record.get(), options);
    if (!status.ok())
        throw std::runtime_error(message + ": " + status.ToString());
    if (!record->IsInitialized())
        throw std::runtime_error(message + " lacks " + record->InitializationErrorString());
    return record->SerializeAsString();
}

std::string merged(const std::string& message, const std::string& parts)
{
    return read(message, parts)->SerializeAsString();
}

std::string decode(const std::string& message, const std::string& bytes)
{
    const auto record = read(message, bytes);
    std::string json;
    google::protobuf::util::JsonPrintOptions options;
    options.preserve_proto_field_names = true;
    const auto status = google::protobuf::util::MessageToJsonString(*record, &json, options);
    if (!status.ok())
        throw std::runtime_error(message + ": " + status.ToString());
    return json;
}

}
