; In the middle of the fight at 鬼屋后门: the night shift begins.
@ transparent
left ghost_calm
鬼先生: 打扰了，换班。[l]早班的，请到这边打卡。
