; 叶耳, bond 3: the sparrow behind its leaves has gone. It says 秋天到了 whenever something fell.
event true
bg bg_farm
right keeper_calm
left 1001010_sad
{gn.monName}: ……秋天到了。
{gn.myName}> 这次掉了什么？
{gn.monName}: 麻雀。
wait 900
{gn.monName}: 住在树上的那只。[l]鸟到了秋天，都往南飞。
{gn.myName}> 麻雀不往南飞。
left 1001010_surprised
wait 1500
left 1001010_sad
{gn.monName}: ……那它是嫌树打喷嚏。
? 先把窝修好 -> yes
? 它会回来的 -> back
[back]
{gn.monName}: 树也是这么跟窝说的。
[yes]
{gn.myName}> 四根【晒干的木枝】。[l]修个不怕喷嚏的。
