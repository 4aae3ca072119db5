; 墨点, bond 1: it writes down what it wishes for, as if it had happened.
event true
bg bg_farm
right keeper_calm
left 2011010
{gn.monName}: 你走过来，递给它两个【生锈的齿轮】。
wait 1500
{gn.myName}> 我没有齿轮。
wait 700
{gn.monName}: “写都写了。”它说。
{gn.myName}> 我为什么要给你齿轮？
{gn.monName}: “伏笔。”它说。
? 改成萝卜行吗？ -> ask
? 那我去找找 -> yes
[ask]
{gn.monName}: 它写上“萝卜”，看了一会儿。
wait 900
{gn.monName}: 划掉了。[l]萝卜藏不住事。
? 那我去找找 -> yes
[yes]
{gn.monName}: “那我去找找。”你说。
wait 900
{gn.monName}: ……这一句，它昨天就写好了。
