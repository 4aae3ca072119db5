; 夜铃, bond 1: something that was never promised.
event true
bg bg_farm
right keeper_calm
left 3017010
{gn.monName}: 你忘了一件事。
{gn.myName}> 什么事？
{gn.monName}: 五条【小鱼干】。
{gn.myName}> 我什么时候答应过？
sound chime_hello1
wait 700
? 我真的没有 -> no
? ……对，我答应过 -> yes
[yes]
{gn.monName}: 想起来就好。[l]不急。今天就行。
end
[no]
event false
{gn.monName}: 那是我摇轻了。[l]过会儿再摇。
