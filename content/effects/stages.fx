# light that rises from what stands on a stage in a window, by rank

effect ui_taizi_bai_show time 3 loop out .25 in UI
emit gleam  rate 3  disc .55  off 0 0 .1  life 1.2 1.9  size 0:0 .3:.09 1:0  turn 0  speed .25 .5  dir 0 0 1  tint paper #9FB3BF 1

effect ui_taizi_lv_show time 3 loop out .25 in UI
emit gleam  rate 4  disc .55  off 0 0 .1  life 1.2 1.9  size 0:0 .3:.09 1:0  turn 0  speed .25 .5  dir 0 0 1  tint paper #59C36A 1

effect ui_taizi_lan_show time 3 loop out .25 in UI
emit gleam  rate 6  disc .55  off 0 0 .1  life 1.2 1.9  size 0:0 .3:.09 1:0  turn 0  speed .25 .5  dir 0 0 1  tint paper #3FA2F2 1

effect ui_taizi_zi_show time 3 loop out .25 in UI
emit gleam  rate 8  disc .55  off 0 0 .1  life 1.2 1.9  size 0:0 .3:.09 1:0  turn 0  speed .25 .5  dir 0 0 1  tint paper #A768F0 1

effect ui_taizi_cheng_show time 3 loop out .25 in UI
emit gleam  rate 11  disc .55  off 0 0 .1  life 1.2 1.9  size 0:0 .3:.09 1:0  turn 0  speed .25 .5  dir 0 0 1  tint paper #FF9F2E 1

effect ui_taizi_hong_show time 3 loop out .25 in UI
emit gleam  rate 13  disc .55  off 0 0 .1  life 1.2 1.9  size 0:0 .3:.09 1:0  turn 0  speed .25 .5  dir 0 0 1  tint paper #FF4F6E 1
