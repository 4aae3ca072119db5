; A balloon brings a ticket, forty years old. Yes (also a skip) takes the quest.
event true
bg bg_farm
right keeper_calm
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
? 先让气球歇歇 -> no
[yes]
left maimai_happy
阿麦: 替我看看上面！我恐高。
wait 600
left maimai_calm
阿麦: 你家的篱笆，[l]我都是钻过来的。
end
[no]
event false
阿麦: 行，我牵着它。
wait 500
left maimai_surprised
阿麦: ……它在牵我。
