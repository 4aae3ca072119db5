; Level 12 is reached. Next: the fight.
bg bg_xiehui_2
left xiaochao_happy
小潮: 十二级了？[l]那来吧，水槽我已经放满了。
