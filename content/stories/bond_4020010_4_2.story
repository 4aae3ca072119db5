; One good night, kept and used sparingly.
@ stopBgm
bg bg_farm
music bgm_memory 0.6
right keeper_calm
left 4020010
{gn.monName}: 贝壳教会我了。您说吧，一句就够。
? 小声说：晚安 -> soft
? 大声说：晚安！ -> loud
[soft]
sound pop
{gn.monName}: 收好了。我拿被子盖着。
-> away
[loud]
shake left 0 8 0.85
left 4020010_surprised
{gn.monName}: 收、收好了。[l]里头都站起来了。
[away]
out left
out right
wait 900
bg bg_farm_night
wait 600
: 两天以后，你半夜才到家。
wait 700
: 牧场里很静。有谁很轻地说：[l]“晚安。”
wait 900
right keeper_surprised
{gn.myName}> 这是……我的声音？
left 4020010
{gn.monName}: 哎呀，您回来了。见笑，见笑。
wait 900
{gn.monName}: 一晚上，我只放一点点。
wait 1200
right keeper_happy
left 4020010_happy
{gn.monName}: 省着用，[l]够到春天。
out left
out right
out dialog
wait 500
bg cg_photo_4020010
flash bg ffffff 700
wait 1500
wait click
