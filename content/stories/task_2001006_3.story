; It has grown, and is noted down.
@ transparent
right keeper_calm
left baiyou_happy
白柚: 长高一厘米，登记好了。[l]我长了两厘米。
right keeper_surprised
{gn.myName}> 你？
wait 500
left baiyou_calm
白柚: 横着。[l]您家的饭，很好吃。
