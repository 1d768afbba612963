# Makes the pictures of assets/pictures.txt in the build folder, where the game finds them by name.
set(art_folder ${PROJECT_BINARY_DIR}/art)
set(icon_package ${art_folder}/node_modules/@iconify-json/game-icons/icons.json)
set(flag_package /usr/share/iso-flags-svg/country-4x3)
set(PICTURE_FOLDER ${PROJECT_BINARY_DIR}/pictures)

if(NOT EXISTS ${icon_package})
  file(COPY ${PROJECT_SOURCE_DIR}/tools/pictures/package.json DESTINATION ${art_folder})
  execute_process(COMMAND npm install --no-package-lock --no-audit --no-fund --loglevel=error
                  WORKING_DIRECTORY ${art_folder} COMMAND_ERROR_IS_FATAL ANY)
endif()

find_program(NODE node REQUIRED)
set(make_pictures ${PROJECT_SOURCE_DIR}/tools/pictures/make_pictures.js)
add_custom_command(
  OUTPUT ${PICTURE_FOLDER}.done
  COMMAND ${NODE} ${make_pictures} ${PROJECT_SOURCE_DIR}/assets/pictures.txt ${icon_package} ${flag_package} ${PICTURE_FOLDER}
  COMMAND ${CMAKE_COMMAND} -E touch ${PICTURE_FOLDER}.done
  DEPENDS ${make_pictures} ${PROJECT_SOURCE_DIR}/assets/pictures.txt ${icon_package}
  COMMENT "Drawing the pictures")
add_custom_target(pictures ALL DEPENDS ${PICTURE_FOLDER}.done)
