; 雨笠, bond 1: it rains below its hat, so it has never seen anything dry.
event true
bg bg_farm
right keeper_calm
left 3013010
{gn.monName}: 你挂着的衣服，都一动不动。[r]它们在等什么？
{gn.myName}> 等干。
{gn.monName}: ……干。[l]这个字我写过，没见过。
? 干就是不湿 -> no
? 我带点干的给你 -> yes
[yes]
{gn.monName}: 三根【晒干的木枝】就好。[l]我想闻闻。
end
[no]
event false
{gn.monName}: 第一稿：“不湿。”[l]……划掉。还是不懂。
