#include "core/Loader.h"
#include "engine/Engine.h"

#include <exception>

int main(int count, char** arguments)
{
    StartOptions options;
    if (!options.Read(count, arguments))
        return options.mistaken ? 2 : 0;
    try
    {
        Engine engine(options);
        StartGame(engine);
        engine.Run();
        return 0;
    }
    catch (const std::exception& error)
    {
        Log(error.what());
        return 1;
    }
}
