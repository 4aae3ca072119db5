; Her cap has a hole, too.
@ transparent
left usher_calm
检票员: 帽子上这个？那天手痒。
? 会漏雨吗？ -> rain
? 给我也剪一个 -> me
[rain]
检票员: 每次漏一滴。[l]我给它起了名字。
end
[me]
sound pop
left usher_happy
检票员: 咔嚓。[l]好了，你今天来过了。
