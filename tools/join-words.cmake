# Joins the texts of all modules, assets/words/*.json, into the one language file that the client reads:
# cmake -DWORDS=FOLDER -DINTO=FILE -P tools/join-words.cmake
file(GLOB tables ${WORDS}/*.json)
set(joined "")
foreach(table ${tables})
  get_filename_component(name ${table} NAME_WE)
  file(READ ${table} content)
  string(STRIP "${content}" content)
  if(joined)
    string(APPEND joined ",\n")
  endif()
  string(APPEND joined "\"${name}\": ${content}")
endforeach()
file(WRITE ${INTO} "{\n${joined}\n}\n")
