# What the game reads while it runs, made out of assets/. All builds of this checkout share one folder, and each finds
# it as "assets" beside its program. Every kind of data has a section and a target of its own.
#   ninja catalogues   the lists alone, in no time: enough for the tests
#   ninja game-files   everything that the game reads
#   ninja assets       the same, and checked: a fault in a picture, a sound or a text fails the build

set(ASSETS ${CMAKE_SOURCE_DIR}/build/assets)
file(MAKE_DIRECTORY ${ASSETS})
# Relative, so that it still holds when the player moves the game's folder.
file(RELATIVE_PATH ASSETS_FROM_HERE ${CMAKE_BINARY_DIR} ${ASSETS})
file(CREATE_LINK ${ASSETS_FROM_HERE} ${CMAKE_BINARY_DIR}/assets SYMBOLIC)
set(STAMPS ${CMAKE_BINARY_DIR}/stamps)
file(MAKE_DIRECTORY ${STAMPS})

add_custom_target(catalogues)
add_custom_target(game-files)
add_dependencies(game-files catalogues)
add_custom_target(assets ALL)
add_dependencies(assets game-files)

# check_assets(KIND FILE...) looks again only when one of the files has changed.
function(check_assets KIND)
    add_custom_command(OUTPUT ${STAMPS}/${KIND}-checked
        DEPENDS ${ARGN} ${CMAKE_SOURCE_DIR}/tools/check-assets ${CMAKE_SOURCE_DIR}/tools/check_${KIND}.py
        COMMAND python3 ${CMAKE_SOURCE_DIR}/tools/check-assets ${KIND} --strict
        COMMAND ${CMAKE_COMMAND} -E touch ${STAMPS}/${KIND}-checked
        COMMENT "Checking the ${KIND}"
        VERBATIM)
    add_custom_target(check-${KIND} DEPENDS ${STAMPS}/${KIND}-checked)
    add_dependencies(assets check-${KIND})
endfunction()

# ---- Catalogues

add_custom_command(OUTPUT ${STAMPS}/catalogues
    DEPENDS ${CMAKE_SOURCE_DIR}/assets/sprites.tsv
    COMMAND ${CMAKE_COMMAND} -E copy_if_different ${CMAKE_SOURCE_DIR}/assets/sprites.tsv ${ASSETS}
    COMMAND ${CMAKE_COMMAND} -E touch ${STAMPS}/catalogues
    VERBATIM)
add_custom_target(sprite-catalogue DEPENDS ${STAMPS}/catalogues)
add_dependencies(catalogues sprite-catalogue)

# ---- Pictures: drawn by assets/art/build.py, packed into pages by tools/pack_pictures.cpp

# Tools aren't sanitized: they would take several times as long.
add_executable(pack_pictures EXCLUDE_FROM_ALL tools/pack_pictures.cpp src/engine/FontFile.cpp)
set_target_properties(pack_pictures PROPERTIES COMPILE_OPTIONS "-O2;-Wall;-Wextra;-Wno-missing-field-initializers"
    LINK_OPTIONS "-fuse-ld=mold")
target_include_directories(pack_pictures PRIVATE src)
target_link_libraries(pack_pictures PRIVATE PkgConfig::LIBRARIES Threads::Threads)

set(ART ${CMAKE_SOURCE_DIR}/build/art)
file(GLOB_RECURSE ART_SOURCES CONFIGURE_DEPENDS assets/art/*.py)
add_custom_command(OUTPUT ${STAMPS}/pictures
    DEPENDS ${ART_SOURCES} ${CMAKE_SOURCE_DIR}/assets/sprites.tsv pack_pictures
    COMMAND python3 assets/art/build.py ${ART}
    COMMAND pack_pictures ${CMAKE_SOURCE_DIR}/assets/sprites.tsv ${ART}/png ${ASSETS}/pictures
    COMMAND ${CMAKE_COMMAND} -E touch ${STAMPS}/pictures
    WORKING_DIRECTORY ${CMAKE_SOURCE_DIR}
    COMMENT "Drawing and packing the pictures"
    VERBATIM)
add_custom_target(pictures DEPENDS ${STAMPS}/pictures)
add_dependencies(game-files pictures)
check_assets(pictures ${STAMPS}/pictures)

add_custom_command(OUTPUT ${STAMPS}/icon
    DEPENDS ${STAMPS}/pictures
    COMMAND ${CMAKE_COMMAND} -E copy_if_different ${ART}/png/icon_android_big.png ${ASSETS}/icon.png
    COMMAND ${CMAKE_COMMAND} -E touch ${STAMPS}/icon
    VERBATIM)
add_custom_target(window-icon DEPENDS ${STAMPS}/icon)
add_dependencies(game-files window-icon)

# ---- Sounds: scores and recipes of assets/sound, rendered by tools/build_sounds.py

file(GLOB SOUND_SOURCES CONFIGURE_DEPENDS assets/sound/*.cpp assets/sound/*.txt assets/sound/music/*.score
    tools/sound/*.cpp tools/sound/*.h)
add_custom_command(OUTPUT ${STAMPS}/sounds
    DEPENDS ${SOUND_SOURCES} ${CMAKE_SOURCE_DIR}/assets/sounds.tsv ${CMAKE_SOURCE_DIR}/tools/build_sounds.py
    COMMAND python3 tools/build_sounds.py --out ${ASSETS}
    COMMAND ${CMAKE_COMMAND} -E touch ${STAMPS}/sounds
    WORKING_DIRECTORY ${CMAKE_SOURCE_DIR}
    COMMENT "Playing the music and the sound effects"
    VERBATIM)
add_custom_target(sounds DEPENDS ${STAMPS}/sounds)
add_dependencies(game-files sounds)
check_assets(sounds ${STAMPS}/sounds)

# ---- Languages

function(copy_as_they_are FOLDER)
    add_custom_command(OUTPUT ${STAMPS}/${FOLDER}
        DEPENDS ${ARGN}
        COMMAND ${CMAKE_COMMAND} -E make_directory ${ASSETS}/${FOLDER}
        COMMAND ${CMAKE_COMMAND} -E copy_if_different ${ARGN} ${ASSETS}/${FOLDER}
        COMMAND ${CMAKE_COMMAND} -E touch ${STAMPS}/${FOLDER}
        VERBATIM)
    add_custom_target(${FOLDER}-files DEPENDS ${STAMPS}/${FOLDER})
    add_dependencies(catalogues ${FOLDER}-files)
endfunction()

file(GLOB LANGUAGES CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/assets/languages/*.xml)
copy_as_they_are(languages ${LANGUAGES})
check_assets(words ${LANGUAGES} ${CMAKE_SOURCE_DIR}/assets/texts.tsv)

# ---- Prepared towns

file(GLOB TOWNS CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/assets/towns/*.txt)
copy_as_they_are(towns ${TOWNS})

# ---- Who needs what

foreach(PROGRAM tarnwick tarnwick-tests tarnwick-bench)
    add_dependencies(${PROGRAM} catalogues)
endforeach()
