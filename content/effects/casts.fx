# every skill begins with it: a moment of attention for whoever casts
effect cast_call time .7 on root each race
emit pillar n 1  life .4   size 1.9 2.1  wide .45  foot turn 0  front -.3  add  tint light main 0  alpha .8
emit halo   n 1  life .35  size 2.2 .8  flat  tint paper main 1
body main   amount .45  life .3
