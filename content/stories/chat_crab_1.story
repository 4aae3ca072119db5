; After the trial (task_2002003_0).
bg bg_city_2
right keeper_calm
left crab_happy
螃蟹先生: 平反以后，我开了书法班，大人。
{gn.myName}> 教什么字？
螃蟹先生: “一”。
wait 600
螃蟹先生: 横着写，[l]没有人说不对。
