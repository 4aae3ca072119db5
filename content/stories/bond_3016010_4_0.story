; 纸鸢, bond 4: now it wants a string after all.
event true
bg bg_farm
right keeper_calm
left 3016010
{gn.monName}: 我想要一根线呀。
right keeper_surprised
{gn.myName}> 你从来不要线。
{gn.monName}: 不系呀。[l]就是想有一根，可以不系。
? 我再想想 -> no
? 要什么样的？ -> yes
[yes]
{gn.monName}: 【七彩毛线球】的。听说从来没有人见过它的线头。[l]那就够长了呀。
end
[no]
event false
{gn.monName}: 好呀。我假装你已经答应了。
