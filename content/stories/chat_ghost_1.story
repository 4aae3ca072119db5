; A ghost after work.
bg bg_4
left ghost_calm
鬼先生: 上班吓人，下班熨自己。
? 怕褶子？ -> iron
? 今天吓到人了吗？ -> today
[iron]
鬼先生: 有褶子就不像鬼了。[l]像没叠的被子。
end
[today]
left ghost_happy
鬼先生: 有个孩子抱了我一下。[l]他以为我是浴巾。
