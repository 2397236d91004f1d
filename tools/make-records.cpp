// Makes the record classes from the schema: make-records DESCRIPTORS FOLDER writes one header and one source file a
// subject of schema/.
#include <google/protobuf/descriptor.h>
#include <google/protobuf/descriptor.pb.h>
#include <google/protobuf/unknown_field_set.h>

#include <fstream>
#include <functional>
#include <iostream>
#include <map>
#include <set>
#include <sstream>

using google::protobuf::Descriptor;
using google::protobuf::FieldDescriptor;
using google::protobuf::FileDescriptor;

namespace {

constexpr int localOption = 50000; // schema/local.proto

bool isLocal(const FieldDescriptor& field)
{
    const auto& unknown = field.options().unknown_fields();
    for (int i = 0; i < unknown.field_count(); ++i)
        if (unknown.field(i).number() == localOption)
            return unknown.field(i).varint() != 0;
    return false;
}

std::string subjectOf(const FileDescriptor& file)
{
    return file.name().substr(0, file.name().rfind('.'));
}

// A field keeps the name that the server's schema gives it. Only what C++ keeps for itself gets a mark behind it.
std::string member(const FieldDescriptor& field)
{
    static const std::set<std::string> kept {"int", "float", "double", "class", "new", "delete", "default", "operator", "case",
        "switch", "static", "const", "public", "private", "this", "long", "short", "char", "bool", "register", "union", "friend"};
    return kept.count(field.name()) ? field.name() + "_" : field.name();
}

// The name that error texts use.
std::string told(const FieldDescriptor& field)
{
    return field.name() == "to" ? "__to" : field.name();
}

struct Kind {
    std::string type; // as held
    std::string method; // of the reader and the writer
};

Kind kindOf(const FieldDescriptor& field)
{
    // clang-format off
    switch (field.type()) {
    case FieldDescriptor::TYPE_INT32: return {"std::int32_t", "int32"};
    case FieldDescriptor::TYPE_INT64: return {"Int64", "int64"};
    case FieldDescriptor::TYPE_BOOL: return {"bool", "flag"};
    case FieldDescriptor::TYPE_FLOAT: return {"double", "real"};
    case FieldDescriptor::TYPE_STRING: return {"std::string", "text"};
    case FieldDescriptor::TYPE_MESSAGE: return {"Ref<" + field.message_type()->name() + ">", "record"};
    default: throw std::runtime_error(field.full_name() + ": records have no fields of this type");
    }
    // clang-format on
}

std::string held(const FieldDescriptor& field)
{
    const Kind kind = kindOf(field);
    if (field.is_repeated())
        return "List<" + kind.type + ">";
    return field.is_optional() && kind.method != "record" && !isLocal(field) ? "Optional<" + kind.type + ">" : kind.type;
}

void writeClass(const Descriptor& message, std::ostream& out)
{
    out << "class " << message.name() << " final : public Record {\npublic:\n";
    for (int i = 0; i < message.enum_type_count(); ++i)
        for (int k = 0; k < message.enum_type(i)->value_count(); ++k)
            out << "    static constexpr std::int32_t " << message.enum_type(i)->value(k)->name() << " = "
                << message.enum_type(i)->value(k)->number() << ";\n";
    for (int i = 0; i < message.field_count(); ++i) {
        const FieldDescriptor& field = *message.field(i);
        const bool plain = !field.is_repeated() && (isLocal(field) || field.is_required()) && kindOf(field).method != "record";
        out << "    " << held(field) << " " << member(field) << (plain ? "{}" : "") << ";\n";
    }
    out << "\n";
    for (int i = 0; i < message.field_count(); ++i) {
        const FieldDescriptor& field = *message.field(i);
        if (!field.is_optional() || isLocal(field))
            continue;
        std::string upper = field.name();
        upper[0] = static_cast<char>(std::toupper(static_cast<unsigned char>(upper[0])));
        const bool record = kindOf(field).method == "record";
        out << "    bool has" << upper << "() const { return " << member(field) << (record ? " != nullptr" : ".present()")
            << "; }\n"
            << "    void remove" << upper << "() { " << member(field) << (record ? " = nullptr" : ".clear()") << "; }\n";
    }
    out << "\n    void readExternal(std::string_view bytes) override;\n"
        << "    void writeExternal(std::string& into) const override;\n"
        << "    const char* recordName() const override { return \"" << message.name() << "\"; }\n};\n\n";
}

void writeReader(const Descriptor& message, std::ostream& out)
{
    out << "void " << message.name() << "::readExternal(std::string_view bytes)\n{\n"
        << "    wire::Reader in(bytes, \"" << message.name() << "\");\n";
    std::vector<const FieldDescriptor*> once;
    std::ostringstream cases;
    for (int i = 0; i < message.field_count(); ++i) {
        const FieldDescriptor& field = *message.field(i);
        if (isLocal(field))
            continue;
        const Kind kind = kindOf(field);
        const std::string name = "\"" + told(field) + "\"";
        cases << "        case " << field.number() << ":\n";
        const std::string read = kind.method == "record" ? "in.record<" + field.message_type()->name() + ">(" + name + ")"
                                                         : "in." + kind.method + "(" + name + ")";
        if (field.is_repeated()) {
            if (kind.method == "record")
                cases << "            " << member(field) << ".push(" << read << ");\n";
            else
                cases << "            in.entry(" << member(field) << ", &wire::Reader::" << kind.method << ", " << name << ");\n";
        } else {
            cases << "            if (std::exchange(seen[" << once.size() << "], true))\n                in.twice(" << name
                  << ");\n"
                  << "            " << member(field) << " = " << read << ";\n";
            once.push_back(&field);
        }
        cases << "            break;\n";
    }
    if (!once.empty())
        out << "    bool seen[" << once.size() << "] = {};\n";
    out << "    while (in.next()) {\n        switch (in.field()) {\n"
        << cases.str() << "        default:\n            in.skip();\n        }\n    }\n";
    std::map<int, std::string> required; // in the order of their numbers
    for (std::size_t i = 0; i < once.size(); ++i)
        if (once[i]->is_required())
            required[once[i]->number()]
                = "    if (!seen[" + std::to_string(i) + "])\n        in.missing(\"" + told(*once[i]) + "\");\n";
    for (const auto& [number, test] : required)
        out << test;
    out << "}\n\n";
}

void writeWriter(const Descriptor& message, std::ostream& out)
{
    std::ostringstream body;
    for (int i = 0; i < message.field_count(); ++i) {
        const FieldDescriptor& field = *message.field(i);
        if (isLocal(field))
            continue;
        const Kind kind = kindOf(field);
        const bool record = kind.method == "record";
        const std::string call = "out." + kind.method + "(" + std::to_string(field.number()) + ", ";
        if (field.is_repeated())
            body << "    for (const auto& one : " << member(field) << ")\n        " << call << (record ? "*one" : "one")
                 << ");\n";
        else if (field.is_required())
            body << "    " << call << (record ? "*" : "") << member(field) << ");\n";
        else
            body << "    if (" << member(field) << (record ? ")\n        " : ".present())\n        ") << call << "*"
                 << member(field) << ");\n";
    }
    const bool none = body.str().empty();
    out << "void " << message.name() << "::writeExternal(std::string&" << (none ? "" : " into") << ") const\n{\n"
        << (none ? "" : "    wire::Writer out(into);\n") << body.str() << "}\n\n";
}

// A file that stays the same keeps its time, so that a new record makes nobody build what doesn't know it.
void store(const std::string& path, const std::string& text)
{
    std::ifstream in(path, std::ios::binary);
    if (!in || std::string(std::istreambuf_iterator<char>(in), {}) != text)
        std::ofstream(path, std::ios::binary) << text;
}

void writeSubject(const FileDescriptor& file, const std::string& folder)
{
    std::ostringstream header, source;
    header << "// Made from schema/" << file.name() << ".\n#pragma once\n\n#include \"platform/Record.h\"\n";
    for (int i = 0; i < file.dependency_count(); ++i)
        if (subjectOf(*file.dependency(i)) != "local" && file.dependency(i)->package() != "google.protobuf")
            header << "#include \"records/" << subjectOf(*file.dependency(i)) << ".h\"\n";
    header << "\n";
    source << "// Made from schema/" << file.name() << ".\n#include \"records/" << subjectOf(file)
           << ".h\"\n\n#include \"platform/Wire.h\"\n\n";
    // A record is a whole type before another holds it, unless they hold each other.
    std::set<const Descriptor*> begun, written;
    const std::function<void(const Descriptor&)> write = [&](const Descriptor& message) {
        if (message.file() != &file || written.count(&message))
            return;
        if (!begun.insert(&message).second) {
            header << "class " << message.name() << ";\n";
            return;
        }
        for (int i = 0; i < message.field_count(); ++i)
            if (message.field(i)->type() == FieldDescriptor::TYPE_MESSAGE)
                write(*message.field(i)->message_type());
        written.insert(&message);
        writeClass(message, header);
        writeReader(message, source);
        writeWriter(message, source);
    };
    for (int i = 0; i < file.message_type_count(); ++i)
        write(*file.message_type(i));
    store(folder + "/" + subjectOf(file) + ".h", header.str());
    store(folder + "/" + subjectOf(file) + ".cpp", source.str());
}

// For tests that go through them all.
void writeIndex(const std::vector<const FileDescriptor*>& files, const std::string& folder)
{
    std::ostringstream header;
    header << "// Every record by its name. Made from schema/.\n#pragma once\n\n";
    for (const auto* file : files)
        header << "#include \"records/" << subjectOf(*file) << ".h\"\n";
    header << "\n#include <map>\n\ninline const std::map<std::string, Ref<Record> (*)()> allRecords{\n";
    for (const auto* file : files)
        for (int i = 0; i < file->message_type_count(); ++i)
            header << "    {\"" << file->message_type(i)->name() << "\", [] { return Ref<Record>(make<"
                   << file->message_type(i)->name() << ">()); }},\n";
    header << "};\n";
    store(folder + "/all.h", header.str());
}

}

int main(int count, char** arguments)
{
    if (count != 3) {
        std::cerr << "make-records DESCRIPTORS FOLDER\n";
        return 2;
    }
    try {
        std::ifstream in(arguments[1], std::ios::binary);
        google::protobuf::FileDescriptorSet set;
        if (!set.ParseFromIstream(&in))
            throw std::runtime_error(std::string("no descriptors in ") + arguments[1]);
        google::protobuf::DescriptorPool pool;
        for (const auto& file : set.file())
            if (!pool.BuildFile(file))
                throw std::runtime_error("the schema does not fit together: " + file.name());
        std::vector<const FileDescriptor*> files;
        for (const auto& file : set.file())
            if (file.package() != "google.protobuf")
                files.push_back(pool.FindFileByName(file.name()));
        for (const auto* file : files)
            writeSubject(*file, arguments[2]);
        writeIndex(files, arguments[2]);
    } catch (const std::exception& problem) {
        std::cerr << "make-records: " << problem.what() << "\n";
        return 1;
    }
    return 0;
}
