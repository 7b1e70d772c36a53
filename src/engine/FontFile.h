#pragma once

#include <ft2build.h>
#include <string>
#include FT_FREETYPE_H

/// Opens an installed font by the name of its file, as "Cantarell-ExtraBold.otf". Null when it is missing or damaged.
FT_Face OpenFont(FT_Library library, const std::string& name);
