; A newcomer has arrived.
bg bg_4
right keeper_calm
left baiyou_calm
白柚: 上个月迷路的那位新人，今天到前台了。
? 走了一个月？！ -> month
? 他还好吗？ -> fine
[month]
白柚: 他说，隔壁部门很热情。
-> next
[fine]
白柚: 胖了三斤。隔壁部门很热情。
[next]
{gn.myName}> 隔壁是什么部门？
wait 600
left baiyou_surprised
白柚: 我们没有隔壁。
