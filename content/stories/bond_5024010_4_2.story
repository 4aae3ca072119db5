; Where the shadow is.
@ stopBgm
bg bg_farm
music bgm_memory 0.6
right keeper_calm
left 5024010
{gn.myName}> 撒好了。……白天看不出来。
{gn.monName}: 嗯——没关系。我也做了个记号。
out left
wait 1500
right keeper_surprised
dim right
{gn.myName}> 今天这么晒，怎么就我这儿是阴的？
wait 1200
{gn.monName}: 嗯——那是我的影子。
wait 1200
{gn.monName}: 我把它放在你身上了。
wait 1500
{gn.monName}: 影子在哪儿，[l]你就在哪儿。
wait 1500
right keeper_happy
? 那你不会累吗？ -> tired
? 我走快一点呢？ -> fast
[tired]
{gn.monName}: 嗯——跟着你，[l]比飘着省力。
-> photo
[fast]
{gn.monName}: 嗯——走吧。[l]我没有别的事。
[photo]
out right
out dialog
wait 500
bg cg_photo_5024010
flash bg ffffff 700
wait 1500
wait click
