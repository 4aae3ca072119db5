; 烛尾, bond 3: for once it has overslept.
event true
bg bg_farm
right keeper_surprised
left 3014010_surprised
{gn.monName}: 几点了？！
{gn.myName}> 六点。你睡着了。
{gn.monName}: 五点那家！小孩七岁，就等这一根！
? 快走！ -> yes
? 空着手去？ -> yes
[yes]
{gn.monName}: 带上五撮【萤光粉】，算我赔的。[l]让一让！让一让让一让！
out left
wait 400
