#include "core/Loader.h"
#include "core/SaveTrouble.h"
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

/// What there is to tell once the window has closed; nothing when all went well.
std::string Play(const StartOptions& options)
{
    Engine engine(options);
    StartGame(engine);
    engine.Run();
    return SaveTrouble::Get().LastWords();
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
    std::string trouble;
    try
    {
        trouble = Play(options);
    }
    catch (const std::exception& error)
    {
        trouble = error.what();
    }
    if (trouble.empty())
        return 0;
    Log(trouble);
    TellDesktop(options, trouble);
    return 1;
}
