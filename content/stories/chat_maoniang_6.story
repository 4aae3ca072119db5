; Half a page is left to write, so that grandmother has to come again (task_1005010_2).
@ transparent
right keeper_calm
left maoniang_calm
猫老板娘: 第八页，写到哪儿了？
{gn.myName}> 还是一半。
wait 900
left maoniang_happy
猫老板娘: 慢慢写。[l]她问明天喝什么汤。
