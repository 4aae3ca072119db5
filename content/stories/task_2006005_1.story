; An octopus has ink, but not at will. Next: somebody who frightens for a living.
bg bg_4
right keeper_calm
left octopus_happy
八爪老板: 墨？有！八人份的。
left octopus_calm
八爪老板: 可我得吓一跳，才有。
? 哇！ -> boo
? 你怕什么？ -> fear
[boo]
wait 700
八爪老板: 您好，几位？
-> pro
[fear]
八爪老板: 想不出来。[l]我都是关了灯数钱的。
[pro]
{gn.myName}> ……得请一位专业的。
