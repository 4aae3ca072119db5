; 叶耳, bond 2: it can't spare its leaves, ears and tail. When sad, the ears hang.
event true
bg bg_farm
right keeper_calm
left 1001010
{gn.monName}: 坡上的树，根上都盖着被子。
{gn.myName}> 那是落叶。它们自己掉的。
{gn.monName}: 树有三片。[l]两片要听，一片要摇。
? 先掉一片试试 -> no
? 我去找点布来 -> yes
[yes]
{gn.monName}: 两匹【云絮布】。[l]树的根很多。
end
[no]
event false
left 1001010_sad
wait 900
{gn.monName}: 你说什么？[l]大声一点。
