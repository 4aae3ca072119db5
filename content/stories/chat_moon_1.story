; While the star is off (chat_meteor_1), somebody has to mind the lamp of the highest window.
bg bg_stage_0510
月亮: 嘘。我在替班。
? 替谁？ -> whom
? 难吗？ -> hard
[whom]
月亮: 星星。它调休。[l]我帮它亮着。
end
[hard]
月亮: 不难。[l]我平时，也是亮着。
