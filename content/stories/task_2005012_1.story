; From 潮音湾: the lighthouse has moved again.
@ transparent
right keeper_calm
left maimai_surprised
阿麦: 潮音湾来的。[l]还在滴水。
left maimai_calm
阿麦: 船长写的：“灯塔又搬家了。”
{gn.myName}> 搬去哪儿？
阿麦: 留了新地址。[l]“天黑以后，亮的那个。”
