; 叶耳, bond 1: every proper tree bears something.
event true
bg bg_farm
right keeper_calm
left 1001010
{gn.monName}: 坡上的树，都结果了。
{gn.myName}> 你呢？
{gn.monName}: 树在努力。[l]……已经三天了。
? 不急，明年再结 -> no
? 我去找几颗来 -> yes
[yes]
{gn.monName}: 五颗【脆莓】，挂背面。[l]正面留给蝴蝶。
end
[no]
event false
{gn.monName}: 那今年先结叶子。[l]……有三片了。
