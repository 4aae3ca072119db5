; What it wished for (task_1006004_1). It comes true each time.
@ transparent
right keeper_calm
left isle_happy
对面: 又灵了。
{gn.myName}> 什么又灵了？
wait 900
对面: 上回许的愿。[l]你一上岸，它就灵。
