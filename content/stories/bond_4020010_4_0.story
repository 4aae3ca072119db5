; 陶瓮, bond 4: before a journey.
event true
bg bg_farm
right keeper_calm
left 4020010
{gn.monName}: 您明天又要出远门？
{gn.myName}> 去两天。
{gn.monName}: 应该的，应该的。[l]……能请您留句话吗？
? 我很快就回来 -> no
? 留在哪儿？ -> yes
[yes]
{gn.monName}: 里头。声音我没收过，[l]想请一只【会唱歌的贝壳】教教我。
end
[no]
event false
left 4020010_sad
{gn.monName}: 是是是。很快，很快。[l]我就是问问，多快。
