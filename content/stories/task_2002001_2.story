; The shells sing, and stop before the chorus. Somebody stays for it, as promised in task_2002001_0: the tide, which has
; a birthday in task_1002003_6 and brings back what it took. So nobody sees him, but for his chair.
bg bg_4
right octopus_calm
贝壳: ♪ 啦啦——
wait 800
小偷: ……然后呢？
right octopus_surprised
八爪老板> 抓住了！
小偷: 嘘。让它唱完。
? 它不会唱完的 -> never
? 那就一起等 -> wait
[never]
小偷: 那我明天再来听。[l]……先来份菜单。
-> order
[wait]
right octopus_calm
八爪老板> 等的时候，来点什么？
小偷: ……菜单。
[order]
right octopus_happy
八爪老板> 老顾客了，来过三回。[l]头一回付钱。
wait 600
: 他坐过的椅子，湿了一大片。
