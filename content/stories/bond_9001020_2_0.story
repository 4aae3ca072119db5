; 米糯, bond 2: it fears to taste of nothing.
event true
bg bg_farm
right keeper_calm
left 9001020
{gn.myName}> 你在闻什么？
{gn.monName}: 我！[l]我没有味道！
{gn.myName}> 有啊。米味。
{gn.monName}: 米味就是没味！我要腌一个晚上！
? 淡的养胃 -> no
? 用什么腌？ -> yes
[yes]
{gn.monName}: 三条【小鱼干】！[l]一条垫着，一条枕着，一条盖着！
end
[no]
event false
{gn.monName}: 我是来当肌肉的！[l]不是来当粥的！
