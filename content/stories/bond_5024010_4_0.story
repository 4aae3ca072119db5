; 云鲸, bond 4: from above, all are dots.
event true
bg bg_farm
right keeper_calm
left 5024010
{gn.monName}: 嗯——从上面看，你是一个小点。小点都长得一样。
{gn.monName}: 昨天，我跟错了一个。
{gn.myName}> 跟了谁？
{gn.monName}: 嗯——稻草人。[l]跟了一下午。他走得很慢。
? 我多挥挥手 -> no
? 我做个记号 -> yes
[yes]
{gn.monName}: 嗯——八撮【萤光粉】，撒在帽子上。
end
[no]
event false
{gn.monName}: 嗯——我每次都挥回来。[l]所以下面常常刮风。
