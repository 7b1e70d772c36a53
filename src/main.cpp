#include "core/Loader.h"
#include "engine/Engine.h"

#include <exception>

int main(int count, char** arguments)
{
    StartOptions options;
    if (!options.Read(count, arguments))
        return options.mistaken ? 2 : 0;
    if (const std::string mistake = MistakeIn(options); !mistake.empty())
    {
        Log(mistake + "\n--help shows what there is.");
        return 2;
    }
    try
    {
        Engine engine(options);
        StartGame(engine);
        engine.Run();
        return engine.exitStatus;
    }
    catch (const std::exception& error)
    {
        Log(error.what());
        return 1;
    }
}
