; The tub, below the picture, is far too large. It has plans for the room.
@ stopBgm
bg bg_farm
music bgm_memory 0.5
right keeper_calm
left 1001010
{gn.myName}> 箍好了。进去试试。
out left
wait 700
sound effect_drop2
wait 700
left 1001010
: 它在盆里转了一圈。[l]哪边也没碰着。
{gn.myName}> ……我做大了。
? 我锯小一点 -> saw
? 空的地方填点土 -> soil
[saw]
left 1001010_surprised
{gn.monName}: 别当着树的面，[l]说那个字。
-> room
[soil]
{gn.monName}: 别填。都有用。
[room]
wait 900
left 1001010
{gn.monName}: 不大。[l]这边是明年的，那边是后年的。
wait 1500
{gn.myName}> 最边上这块呢？
wait 1500
left 1001010_happy
{gn.monName}: 你先坐。[l]树过几年才用。
out left
out right
out dialog
wait 500
bg cg_photo_1001010
flash bg ffffff 700
wait 1500
wait click
