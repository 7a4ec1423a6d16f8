# What carries somebody to a victim, and what strikes a whole place at once

effect ride_wave time .1 loop out .25 each race
emit wave   n 2  stay follow  life .4  size 1.3  turn 0  off 0 .3 0  tint sky+1
emit drop   per 5  life .3 .45  size .34 .16  disc .4  speed 1.4 2.6  grav -7  tint sky+2 sky 1
emit puff   per 4  life .3 .45  size .3 .6  off 0 .1 0  tint paper sky+3 .4

effect ride_sand time .1 loop out .25 each race
emit cloud  stay follow  life .4  size .8  turn 0  off 0 .12 0  tint sand
emit puff   per 7  life .35 .55  size .35 .8  disc .25  off 0 .1 0  speed .6 1.2  tint sand sand-1 .2
mesh gem    per 3  life .35 .5  size .16 .08  speed 1.6 2.8  cone 50  grav -9  spin 500  tint sand-1 sand 1

effect ride_bats time .1 loop out .25 each race
emit moth   n 5  stay follow  life .4  size .42  vary .3  ring .45  orbit 420  off 0 .5 0  tint night
emit wisp   per 5  life .35 .5  size .4 .2  disc .3  off 0 .4 0  tint deep night 0
trail width .5  life .35  tint night deep 0

effect closing_ring time .4 out .1 each race
emit ring   stay follow  life .4  size 2.4  flat  tint main
emit cloud  stay follow  life .4  size 1.1  turn 0  off 0 1.9 0  tint mist-2

effect arrow_mark time .6 out .15 each race
emit halo   stay follow  life .6  size 5  flat  spin 40  tint main  alpha .8

effect whirl_blades time .3 loop out .15 on root
emit slash  n 4  step .07 life .2  size 1.5 1.9  turn 0 360  flat  off 0 .45 0  spin 900  follow  tint paper mist+1 0
emit puff   n 3  step .1 life .3  size .2 .5  ring .8  orbit 600  off 0 .1 0  tint paper mist 0

effect mend_ground time 1 on root
emit halo   n 1  life .8  size .8 1.7  flat  tint leaf+1 leaf 0
emit plus   n 4  step .08 life .5 .6  size .3 .18  turn 0  ring .45  off 0 .1 0  speed 1 1.6  tint leaf+2 leaf 1

effect beam_mend time .7 on e_spine
beam spark  life .6  width .3 .12  tile 99  arc .25  tint leaf+2 leaf 0
emit plus   n 7  step .04 life .35 .45  size .34 .2  turn 0  along  speed .5  tint leaf+2 leaf 1

effect war_god time 1.2 on root
emit burst  n 1  life .3  size .8 2  off 0 .6 0  tint coral+1 coral 0
emit flame  n 6  step .05 life .5 .7  size .3 .55  ring .42  off 0 .1 0  speed 1 1.6  fps 12  follow  tint coral lantern 0

effect war_crest_1 time 1.1 on m_buff
emit gleam  n 1  step .12 life .8  size 0:.1 .2:.5 .8:.42 1:.1  turn 0  ring 0  off 0 .1 0  follow  tint coral+1 lantern .6

effect war_crest_2 time 1.1 on m_buff
emit gleam  n 2  step .12 life .8  size 0:.1 .2:.5 .8:.42 1:.1  turn 0  ring 0.22  off 0 .1 0  follow  tint coral+1 lantern .6

effect war_crest_3 time 1.1 on m_buff
emit gleam  n 3  step .12 life .8  size 0:.1 .2:.5 .8:.42 1:.1  turn 0  ring 0.22  off 0 .1 0  follow  tint coral+1 lantern .6
