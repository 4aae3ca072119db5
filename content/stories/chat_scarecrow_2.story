; Why he doesn't take shelter.
bg bg_city_1
left scarecrow_calm
稻草人: 下雨的时候，我不躲。
? 你不怕雨？ -> rain
? 会湿透的 -> wet
[rain]
稻草人: 怕。打雷也怕。
-> hat
[wet]
稻草人: 嗯。湿了，站得更稳。
[hat]
wait 700
left scarecrow_happy
稻草人: 可是，[l]它在我帽子底下。
