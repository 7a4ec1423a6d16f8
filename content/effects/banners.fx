# behind the large messages of a match, which are 560 wide

effect banner_start time 1 ui
emit gleam  n 5  step .05 at .15 life .4 .55  size .36 .08  turn 0  off -2.7 0 0  speed 1.2 2.2  cone 60  dir -1 .4 0  drag 3  tint paper sky+2 1
emit gleam  n 5  step .05 at .15 life .4 .55  size .36 .08  turn 0  off 2.7 0 0  speed 1.2 2.2  cone 60  dir 1 .4 0  drag 3  tint paper sky+2 1

effect banner_round time 1 ui
emit gleam  n 5  step .05 at .15 life .4 .55  size .36 .08  turn 0  off -2.7 0 0  speed 1.2 2.2  cone 60  dir -1 .4 0  drag 3  tint lantern+1 amber 1
emit gleam  n 5  step .05 at .15 life .4 .55  size .36 .08  turn 0  off 2.7 0 0  speed 1.2 2.2  cone 60  dir 1 .4 0  drag 3  tint lantern+1 amber 1

effect banner_win time 1.6 ui
emit strip  n 11 at .12 life 1 1.3  size .26  vary .35  off -2.6 .2 0  speed 3 4.6  cone 30  dir -.25 1 0  grav -6  drag 1.2  spin 260  tint lantern coral 1
emit strip  n 11 at .12 life 1 1.3  size .26  vary .35  off 2.6 .2 0  speed 3 4.6  cone 30  dir .25 1 0  grav -6  drag 1.2  spin -260  tint sky+1 leaf 1
emit gleam  n 6  at .15 life .5 .7  size .4 .08  turn 0  off -2.6 .2 0  speed 1.6 2.6  cone 80  drag 2.5  tint lantern+1 lantern 1
emit gleam  n 6  at .15 life .5 .7  size .4 .08  turn 0  off 2.6 .2 0  speed 1.6 2.6  cone 80  drag 2.5  tint lantern+1 lantern 1

effect banner_loss time 1.6 ui
emit drop   rate 12  at .25 for 1  life .45 .6  size .2  turn 0  disc .3  off -2.4 -.45 0  speed .4  dir 0 -1 0  grav -4  tint sky+1 sky 1
emit drop   rate 12  at .25 for 1  life .45 .6  size .2  turn 0  disc .3  off 2.4 -.45 0  speed .4  dir 0 -1 0  grav -4  tint sky+1 sky 1

effect banner_draw time .8 ui
emit puff   n 6  at .1 life .4 .55  size .25 .55  off -2.7 0 0  speed 1 1.8  dir -1 .1 0  cone 40  drag 3  tint paper mist .9
emit puff   n 6  at .1 life .4 .55  size .25 .55  off 2.7 0 0  speed 1 1.8  dir 1 .1 0  cone 40  drag 3  tint paper mist .9

effect finish_win time 2.4 ui
emit strip  n 14 step .02 at .15 life 1.3 1.8  size .3  vary .35  off -4.1 -.2 0  speed 4 6.4  cone 26  dir .3 1 0  grav -5.5  drag 1.1  spin 260  tint lantern coral 1
emit strip  n 14 step .02 at .15 life 1.3 1.8  size .3  vary .35  off 4.1 -.2 0  speed 4 6.4  cone 26  dir -.3 1 0  grav -5.5  drag 1.1  spin -260  tint sky+1 leaf 1
emit gleam  n 10 step .03 at .5 life .5 .8  size .44 .08  turn 0  off 0 1.6 0  speed 2 3.6  cone 180  drag 2.5  tint paper lantern 1
