; Grandmother comes for the door that she ordered forty years ago. It hangs at the mine (task_10010075_1). Yes (also a skip) takes the quest.
event true
bg bg_city_1
right keeper_calm
left smith_sad
铁匠: 你外婆刚来过。她问，门好了没有。
{gn.myName}> 好了四十年了。
铁匠: 我就是这么答的。
wait 700
铁匠: 她说，那我拿走。
right keeper_surprised
? 再打一扇吧 -> no
? 门在矿洞那儿！ -> mine
? 我去要回来 -> yes
[mine]
铁匠: 我说，先上遍油。
wait 500
铁匠: 上了一早上了。[l]它不在。
[yes]
left smith_calm
right keeper_calm
铁匠: 去问问石爪，肯不肯还。
wait 500
铁匠: 记得敲门。[l]那是它们的门。
end
[no]
event false
铁匠: 打了三扇。[l]她都摸了摸，说不是那扇。
