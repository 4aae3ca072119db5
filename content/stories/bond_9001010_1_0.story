; 糖糯, bond 1: it asks every day whether anybody is hungry. Today the keeper is.
event true
bg bg_farm
right keeper_calm
left 9001010
{gn.monName}: 请问，您饿吗？
{gn.myName}> 饿。
wait 1500
{gn.monName}: ……啊。
? 我说的是“哦” -> no
? 我饿了 -> yes
[yes]
{gn.monName}: 空着肚子吃甜的，伤胃。[l]您先垫一块【蜂蜜麦饼】。
end
[no]
event false
{gn.monName}: 哦。
wait 900
{gn.monName}: 下次要饿，[l]请提前三天说。
