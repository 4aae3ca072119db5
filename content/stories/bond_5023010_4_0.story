; 磐角, bond 4: what it always says at the gate.
event true
bg bg_farm
right keeper_calm
left 5023010
{gn.monName}: 您要出门了？请慢走。
{gn.myName}> 你每次都说这句。
wait 700
{gn.monName}: 是。[l]说了很多年。好像一直没说清楚。
? 我听懂了呀 -> no
? 怎么才说得清楚？ -> yes
[yes]
{gn.monName}: 劳驾，带一颗【山骨晶】来。[l]山的话，都压在里面。
end
[no]
event false
{gn.monName}: 那就好。请慢走。
wait 700
{gn.monName}: ……您走得真快。
