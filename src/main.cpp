#include "core/Loader.h"
#include "engine/Engine.h"
#include "engine/Errands.h"

#include <unistd.h>

#include <exception>

namespace
{
/// Whoever starts the game by its icon has no terminal to read the log in.
void TellDesktop(const StartOptions& options, const std::string& trouble)
{
    if (options.mode == RunMode::WINDOW && !isatty(STDERR_FILENO) && !FindProgram("notify-send").empty())
        Errands().Run({ "notify-send", "--app-name=Tarnwick", "--", "Tarnwick", trouble });
}
}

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
        TellDesktop(options, error.what());
        return 1;
    }
}
