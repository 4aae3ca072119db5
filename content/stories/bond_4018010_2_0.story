; 潮鼓, bond 2: the song with a beat missing in the middle (m4018010_3_2).
@ stopBgm
event true
bg bg_rain
music bgm_rain 0.7
right keeper_calm
left 4018010
{gn.monName}: 咚。下雨了。雨不认钟点。
{gn.myName}> 没带伞。
{gn.monName}: 咚。我也没带。[l]有首歌，中间差一拍，我替它留着。可是没听全过。
? 我跑回去拿伞 -> no
? 等雨停，一起听 -> yes
[yes]
{gn.monName}: 咚。要两只【会唱歌的贝壳】。[l]一只唱，一只陪它。
end
[no]
event false
{gn.monName}: 咚。那我替你占着。[l]这块是干的。
