; One must be so tall for the park. Plays until level 18.
@ transparent
left usher_calm
检票员: 先量身高。[l]量牧场的。满十八级，才够得着检票口。
? 差多少？ -> short
? 能踮脚吗？ -> toes
[short]
检票员: 差一点。[l]差一点的，我见多了，都长得出来。
end
[toes]
left usher_happy
检票员: 牧场踮脚？[l]那我也想看。
