#include "records/all.h"

#include <google/protobuf/descriptor.h>
#include <google/protobuf/descriptor.pb.h>
#include <google/protobuf/dynamic_message.h>
#include <google/protobuf/util/message_differencer.h>

#include <gtest/gtest.h>

#include <fstream>
#include <limits>

using namespace google::protobuf;

namespace {

// The schema for the official runtime, with the lists of numbers packed or not.
void load(DescriptorPool& schema, bool packed)
{
    std::ifstream in(SCHEMA_DESCRIPTORS, std::ios::binary);
    FileDescriptorSet set;
    ASSERT_TRUE(set.ParseFromIstream(&in));
    for (auto& file : *set.mutable_file()) {
        for (auto& message : *file.mutable_message_type())
            for (auto& field : *message.mutable_field())
                if (field.label() == FieldDescriptorProto::LABEL_REPEATED && field.type() != FieldDescriptorProto::TYPE_MESSAGE
                    && field.type() != FieldDescriptorProto::TYPE_STRING)
                    field.mutable_options()->set_packed(packed);
        ASSERT_TRUE(schema.BuildFile(file)) << file.name();
    }
}

// Sets every field that goes on the wire (or only those that must be set), each to another value.
class Filler {
public:
    explicit Filler(bool optional)
        : optional_(optional)
    {
    }

    void fill(Message& message)
    {
        const Descriptor& type = *message.GetDescriptor();
        for (int i = 0; i < type.field_count(); ++i) {
            const FieldDescriptor* field = type.field(i);
            const bool local = !field->options().unknown_fields().empty();
            if (local || (!field->is_required() && !optional_))
                continue;
            for (int count = field->is_repeated() ? 3 : 1; count > 0; --count)
                set(message, field);
        }
    }

private:
    void set(Message& message, const FieldDescriptor* field)
    {
        static constexpr std::int64_t numbers[] {7, -1, 300, std::numeric_limits<std::int32_t>::min(), 0,
            std::numeric_limits<std::int32_t>::max(), 8'000'000'001, std::numeric_limits<std::int64_t>::min()};
        const auto* access = message.GetReflection();
        const bool many = field->is_repeated();
        const std::int64_t number = numbers[++step_ % 8];
        const auto put = [&](auto add, auto assign, auto value) { (access->*(many ? add : assign))(&message, field, value); };
        switch (field->type()) {
        case FieldDescriptor::TYPE_INT32:
            return put(&Reflection::AddInt32, &Reflection::SetInt32, static_cast<std::int32_t>(number));
        case FieldDescriptor::TYPE_INT64:
            return put(&Reflection::AddInt64, &Reflection::SetInt64, number);
        case FieldDescriptor::TYPE_BOOL:
            return put(&Reflection::AddBool, &Reflection::SetBool, step_ % 2 == 0);
        case FieldDescriptor::TYPE_FLOAT:
            return put(&Reflection::AddFloat, &Reflection::SetFloat, static_cast<float>(step_) / 7);
        case FieldDescriptor::TYPE_STRING:
            return put(&Reflection::AddString, &Reflection::SetString, step_ % 5 ? "球员 " + std::to_string(step_) : "");
        case FieldDescriptor::TYPE_MESSAGE:
            return fill(*(many ? access->AddMessage(&message, field) : access->MutableMessage(&message, field)));
        default:
            FAIL() << field->full_name();
        }
    }

    bool optional_;
    int step_ = 0;
};

}

// What the server writes reaches the client whole, and what the client writes is the same again.
TEST(Records, EveryRecordSurvivesTheWayThroughTheClient)
{
    struct Way {
        const char* name;
        bool packed, optional;
    };
    for (const auto& way :
        {Way {"numbers one by one", false, true}, {"numbers packed", true, true}, {"only what must be set", false, false}}) {
        DescriptorPool schema;
        load(schema, way.packed);
        DynamicMessageFactory factory;
        for (const auto& [name, create] : allRecords) {
            SCOPED_TRACE(name + ", " + way.name);
            const Message* empty = factory.GetPrototype(schema.FindMessageTypeByName(name));
            const std::unique_ptr<Message> sent(empty->New()), back(empty->New());
            Filler(way.optional).fill(*sent);

            const Ref<Record> record = create();
            ASSERT_NO_THROW(record->readExternal(sent->SerializeAsString()));
            std::string written;
            record->writeExternal(written);

            ASSERT_TRUE(back->ParseFromString(written));
            std::string difference;
            util::MessageDifferencer differencer;
            differencer.ReportDifferencesToString(&difference);
            EXPECT_TRUE(differencer.Compare(*sent, *back)) << difference;
        }
    }
}
