; 纸鸢, bond 2: it would like something written on its tail.
event true
bg bg_farm
right keeper_calm
left 3016010
{gn.monName}: 我的尾巴上，只有一道算术呀。[l]你也给我写点什么。
{gn.myName}> 写什么好？
{gn.monName}: 都好呀。反正我看不见，我在前面。
? 我字不好看 -> no
? 那我写大一点 -> yes
[yes]
{gn.monName}: 那要接长一截。三匹【云絮布】呀。
end
[no]
event false
{gn.monName}: 飞起来就好看了呀。[l]袜子飞起来都好看。
