; What people climb mountains for.
bg bg_stage_0101
right keeper_calm
left 5023010
{gn.monName}: 我上来了。
wait 900
left 5023010_surprised
{gn.monName}: ……好高。
right keeper_surprised
{gn.myName}> 才一尺。
{gn.monName}: 请让我再看一会儿。
wait 1800
right keeper_happy
? 喂—— -> shout
? （挥挥手） -> wave
[shout]
wait 600
{gn.monName}: 下面有人，在喊我。
-> why
[wave]
wait 600
{gn.monName}: 下面有人，在朝我挥手。
[why]
wait 1500
left 5023010_happy
{gn.monName}: 原来大家爬上来，[l]是为了看这个。
