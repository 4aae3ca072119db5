; There is a fifth hole. What lies in it lies in all of them. Dark from the first line on: it is night, then a hole.
wait 700
: 四个洞，四个齿轮，都放好了。[l]天也黑了。
{gn.myName}> 今晚星星真多。那颗像不像——
sound effect_fall
shake dialog 0 16 0.85
wait 1500
: 第五个洞，没有齿轮。
wait 700
sound hit_rock
wait 400
sound hit_rock
wait 700
left 1001040
{gn.monName}: 来了。
right keeper_surprised
{gn.myName}> 这么快！
{gn.monName}: 住隔壁。
right keeper_calm
{gn.myName}> 咦，一点也不疼。底下是软的。
{gn.monName}: 草。
wait 900
{gn.myName}> ……你知道我会掉进这个？
wait 1800
{gn.monName}: 不知道。[l]每个都铺了。
