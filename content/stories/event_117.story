; A survey of the association, one question. "true" finishes the event and gives its reward, "false" leaves it for later.
bg bg_3
right keeper_calm
left baiyou_calm
白柚: 协会抽样调查，就一题。[l]您今天迷路了吗？
? 我赶时间 -> later
? 迷了 -> lost
? 没有 -> not
[lost]
left baiyou_happy
白柚: 恭喜，达标。[l]全镇今天就差您一位。
-> yes
[not]
left baiyou_surprised
白柚: 那您知道这儿是哪儿？
{gn.myName}> 知道。
wait 600
left baiyou_calm
白柚: ……能告诉我吗？
[yes]
event true
left baiyou_happy
白柚: 谢谢配合。谢礼请拿好。[l]出口在左边，或者右边。
end
[later]
event false
白柚: 好的，先记您“正在迷路”。[l]我在这儿等结果。
