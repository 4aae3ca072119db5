; 纸鸢, bond 1: a walk on a string that isn't there.
event true
bg bg_farm
right keeper_calm
left 3016010
{gn.monName}: 出去走走呀！你走，我飘，你假装牵着。
{gn.myName}> 别人问线在哪儿呢？
{gn.monName}: 就说很细。
? 今天手酸 -> no
? 走吧 -> yes
[yes]
{gn.monName}: 等等，我有根骨头松了呀。[l]三根【晒干的木枝】，换一换。
end
[no]
event false
{gn.monName}: 假装的也会酸？[l]……你牵得真用力呀。
