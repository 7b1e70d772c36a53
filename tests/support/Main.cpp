#include <gtest/gtest.h>

// The graphics driver keeps some memory until the end, and so does the desktop's message bus where none runs. Its
// libraries stay loaded, or the report could not name them.
extern "C" int dlclose(void*)
{
    return 0;
}

extern "C" const char* __lsan_default_suppressions()
{
    return "leak:_dri.so\nleak:libEGL_mesa\nleak:libgallium\nleak:libglapi\nleak:libdbus-1\n";
}

extern "C" const char* __lsan_default_options()
{
    return "print_suppressions=0";
}

// The sanitizer misjudges the size of the thread-local memory of libraries that are loaded late, as the graphics driver
// is, and its search for leaks then crashes now and then.
extern "C" const char* __asan_default_options()
{
    return "intercept_tls_get_addr=0";
}

extern "C" const char* __ubsan_default_options()
{
    return "halt_on_error=1:print_stacktrace=1";
}

int main(int count, char** arguments)
{
    testing::InitGoogleTest(&count, arguments);
    return RUN_ALL_TESTS();
}
