; 铃卷, bond 1: somebody needs a counter.
event true
bg bg_farm
right keeper_calm
left 1005010
{gn.monName}: 豆老板请我去数货。叮。
{gn.myName}> 他自己不会数？
{gn.monName}: 数过。数到一半，卖掉一件。[l]就不敢卖了。
? 让他先别卖 -> no
? 你数着数着，会睡着吧 -> yes
[yes]
{gn.monName}: 会。叮。[l]所以要一只【催熟怀表】。十分钟叫我一次。
end
[no]
event false
{gn.monName}: 现在就是。什么都有，[l]就是不卖。叮。
