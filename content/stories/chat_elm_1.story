; An answer.
bg bg_elm
right keeper_calm
left elm_calm
老榆树: 你上回问我……吃了没有。
{gn.myName}> 那是上个月。
wait 900
老榆树: 我想好了。
wait 1600
老榆树: ……没有。
