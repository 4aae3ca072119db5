; Who is afraid of whom.
bg bg_4
left ghost_calm
鬼先生: 有个孩子问我，怕不怕人。
? 你怎么说？ -> say
? 怕吗？ -> fear
[say]
鬼先生: 我说，有一点。
-> hand
[fear]
鬼先生: 有一点。我就照实说了。
[hand]
wait 700
left ghost_happy
鬼先生: 他就把手给我了。
