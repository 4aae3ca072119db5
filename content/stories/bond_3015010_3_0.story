; 苔背, bond 3: all of them have moved out.
event true
bg bg_farm
right keeper_calm
left 3015010
{gn.monName}: 一楼空着。二楼空着。三楼留了张条。
{gn.myName}> 写着什么？
left 3015010_sad
{gn.monName}: “去去就回。”[l]三天了。
? 我们去找 -> yes
? 会回来的 -> wait
[wait]
{gn.monName}: 嗯。[l]我没走开过。怕他们回来，门换了地方。
[yes]
{gn.monName}: 他们走得慢。带两只【催熟怀表】，[l]路上能快一点。
