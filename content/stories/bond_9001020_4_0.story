; 米糯, bond 4: to be a muscle, one needn't be eaten first.
event true
bg bg_farm
right keeper_calm
left 9001020
{gn.monName}: 你的胳膊，怎么是瘪的！
{gn.myName}> 够用就行。
{gn.monName}: 我要当肌肉！[l]谁说一定要从里面当！
? 我自己练吧 -> no
? 从外面？ -> yes
[yes]
{gn.monName}: 两匹【云絮布】，把我绑在袖子里！[l]不用嚼！直接上班！
end
[no]
event false
{gn.monName}: 我喊，你练！一，二！[l]……你怎么坐下了！
