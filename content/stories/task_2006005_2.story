; For the first time somebody asks for him. Next: the tavern.
bg bg_xiehui_3
right keeper_calm
left ghost_surprised
鬼先生: 请我……去吓人？
wait 700
鬼先生: 点名要我？
{gn.myName}> 点名要你。
wait 1200
left ghost_happy
鬼先生: 请等我十分钟。[l]我熨一下。
