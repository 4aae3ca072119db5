; Now the scales say something else.
bg bg_market_5
right keeper_calm
left auntie_calm
{gn.myName}> 垫好了。谁来试试？
out right
right meteor_surprised
星星> 我、我路过的……
right scales_calm
shake right 0 10 0.85
秤> 好软。
wait 700
星星> 它说我好软。
left auntie_happy
市场大婶: 多少钱一斤来着？
星星> 我不卖。[l]我再站一会儿。
