; 墨点, bond 4: it has written a book of its own, and lacks one page of it.
event true
bg bg_farm
right keeper_calm
left 2011010
{gn.monName}: “路过。”它说。
{gn.myName}> 这是今天第五次了。
{gn.monName}: “路是圆的。”它说。
wait 900
{gn.monName}: “我写了本书。”它说。[l]“缺一页。”
? 缺一页也能看 -> no
? 我来补上 -> yes
[yes]
{gn.monName}: “两匹【雨丝绸】。”它说，[l]“纸不行。这页要翻很多遍。”
end
[no]
event false
{gn.monName}: “能看。”它转身走了。
out left
wait 1800
left 2011010
{gn.monName}: “路过。”它说。
