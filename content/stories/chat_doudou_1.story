; Change (task_10010061_1).
@ transparent
right keeper_calm
豆老板: 有位客人要我找零。我找了两个钟头。
{gn.myName}> 找到了吗？
豆老板: 找到了！在椅子底下。
wait 500
豆老板: ……现在得找客人了。
