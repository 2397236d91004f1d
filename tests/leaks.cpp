// What the font libraries keep. The leak check of every program asks for this, however it is started.
extern "C" const char* __lsan_default_suppressions()
{
    return "leak:libfontconfig\nleak:libpango\nleak:libgobject\nleak:libglib\n";
}

extern "C" const char* __lsan_default_options()
{
    return "print_suppressions=0";
}
