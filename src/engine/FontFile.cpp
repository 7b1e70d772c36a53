/*
 * Finds a font file by its name in the system's font folders and opens it with FreeType. The
 * likely folders are tried directly first, and whole folder trees are walked only when that finds
 * nothing. If the file is a variable font, OpenFont goes on to select the instance whose
 * PostScript name matches the wanted file.
 */
#include "engine/FontFile.h"

#include FT_MULTIPLE_MASTERS_H

#include <filesystem>

namespace
{
namespace fs = std::filesystem;

constexpr const char* FONT_FOLDERS[] = {
    "/usr/share/fonts/opentype/cantarell",
    "/usr/share/fonts/truetype/wqy",
    "/usr/local/share/fonts",
    "/usr/share/fonts",
};

/// The first of both that there is; empty without any.
std::string FindFile(const std::string& name, const std::string& otherName)
{
    // With an error code, a missing or unreadable folder counts as having no match instead of
    // throwing.
    std::error_code error;
    for (const fs::path folder : FONT_FOLDERS)
        for (const std::string& wanted : { name, otherName })
            if (fs::exists(folder / wanted, error))
                return folder / wanted;
    for (const char* folder : { "/usr/local/share/fonts", "/usr/share/fonts" })
        for (fs::recursive_directory_iterator entry(folder, fs::directory_options::skip_permission_denied, error), end;
             !error && entry != end; entry.increment(error))
            if (const fs::path file = entry->path().filename(); file == name || file == otherName)
                return entry->path();
    return {};
}
}

FT_Face OpenFont(FT_Library library, const std::string& name)
{
    // Newer systems have one variable font for a whole family. Its instances are called as the single files were.
    const std::string instance = fs::path(name).stem(), family = instance.substr(0, instance.find('-'));
    // For "Cantarell-ExtraBold.otf" the second choice is "Cantarell-VF.otf". A name without a dash
    // is its own family.
    const std::string file = FindFile(name, family + "-VF.otf");
    FT_Face face = nullptr;
    if (FT_New_Face(library, file.c_str(), 0, &face) != 0)
        return nullptr;
    // FreeType keeps the number of named instances in the upper 16 bits. It is 0 for an ordinary
    // font, so the loop is skipped.
    const FT_Long instances = face->style_flags >> 16;
    for (FT_Long i = 1; i <= instances; ++i)
    {
        FT_Set_Named_Instance(face, static_cast<FT_UInt>(i));
        if (const char* const found = FT_Get_Postscript_Name(face); found && found == instance)
            break;
    }
    return face;
}
