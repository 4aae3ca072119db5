; 泉角, bond 1: who never lowers its head has never seen its feet.
event true
bg bg_farm
right keeper_calm
left 1001030
{gn.monName}: 请问，我有几只脚？
{gn.myName}> 四只。
{gn.monName}: 四只。[l]……我一直数到三。
{gn.myName}> 你没看过？
{gn.monName}: 一低头，角里的水就洒了。
? 真的是四只 -> no
? 看脚印就行 -> yes
[yes]
{gn.monName}: 我走过的地方只有水。[l]撒三颗【尘土晶】。
end
[no]
event false
{gn.monName}: 那第四只，[l]替我问声好。
