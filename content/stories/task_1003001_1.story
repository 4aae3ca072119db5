; A balloon brings a ticket, forty years old. Next: the gate of 游乐高地.
bg bg_farm
right keeper_calm
sound whoosh
left maimai_surprised
阿麦: 气球！[l]线上拴着一张票。
阿麦: “摩天轮，七号舱，一圈。”[l]四十年前的。
? 早过期了吧 -> old
? 寄给谁的？ -> who
[old]
left maimai_calm
阿麦: “日落前有效。”[l]没写哪一天的日落。
-> go
[who]
left maimai_calm
阿麦: “风吹到谁家，就是谁。”[l]今天吹你家。
[go]
阿麦: 去坐一圈？
? 去！ -> yes
? 你不去吗？ -> you
[yes]
left maimai_happy
阿麦: 替我看看上面！我恐高。
-> fence
[you]
left maimai_sad
阿麦: 我恐高。
[fence]
wait 600
left maimai_calm
阿麦: 你家的篱笆，[l]我都是钻过来的。
