; 云鲸, bond 2: it has never seen the sky.
event true
bg bg_farm
right keeper_calm
left 5024010
{gn.monName}: 嗯——大家老说“看，天”。天是什么样的？
right keeper_surprised
{gn.myName}> 你天天在上面！
{gn.monName}: 嗯——在里面，看不见。
? 蓝的，很大 -> no
? 下来，躺着看 -> yes
[yes]
{gn.monName}: 嗯——那得铺点什么。两匹【雨丝绸】。[l]我翻身，要一会儿。
end
[no]
event false
{gn.monName}: 嗯——蓝的，很大。[l]那不是我吗？
