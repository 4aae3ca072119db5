; 潮鼓, bond 3: it has wound itself ten minutes ahead (20001: not to be used on oneself).
event true
bg bg_farm
right keeper_calm
left 4018010
{gn.monName}: 咚。不客气。
right keeper_surprised
{gn.myName}> 早上好……[l]什么不客气？
{gn.monName}: 咚。我碰了【催熟怀表】，比大家早了十分钟。
{gn.myName}> 上面不是写着——
{gn.monName}: “请勿对自己使用”。[l]你说得对。
? 我还没说完！ -> yes
? 我拿表给你拨回来 -> yes
[yes]
{gn.monName}: 咚。两只，倒着拨。[l]谢谢，你拿来了。
{gn.myName}> 我还没去呢。
