qt_standard_project_setup()
set(QT_QML_OUTPUT_DIRECTORY ${PROJECT_BINARY_DIR}/qml)

# A folder of screens: a library of its C++ files with its QML files as the module Quorvant.<module>. QML files are found
# by their names alone, whatever the folder.
function(screen_library name folder module)
  file(GLOB sources CONFIGURE_DEPENDS ${folder}/*.cpp ${folder}/*.h)
  file(GLOB pages CONFIGURE_DEPENDS RELATIVE ${CMAKE_CURRENT_SOURCE_DIR} ${folder}/*.qml)
  foreach(page IN LISTS pages)
    get_filename_component(file ${page} NAME)
    set_source_files_properties(${page} PROPERTIES QT_RESOURCE_ALIAS ${file})
  endforeach()
  if(NOT module STREQUAL Framework)
    set(imports Quorvant.Framework)
  endif()
  if(SANITIZE) # a quarter of the time it takes to build; the tests load their few pages as they are
    set(compiled NO_CACHEGEN)
  endif()
  qt_add_library(${name} STATIC ${sources})
  qt_add_qml_module(${name} URI Quorvant.${module} VERSION 1.0 NO_PLUGIN RESOURCE_PREFIX /qt/qml ${compiled}
                    QML_FILES ${pages} IMPORTS ${imports} DEPENDENCIES QtQuick)
  target_include_directories(${name} PUBLIC ${CMAKE_CURRENT_SOURCE_DIR} ${CMAKE_CURRENT_SOURCE_DIR}/${folder})
  # The save tables have columns named like words of Qt.
  target_compile_definitions(${name} PUBLIC QT_NO_KEYWORDS)
  target_link_libraries(${name} PUBLIC Qt6::Quick ${ARGN})
endfunction()
