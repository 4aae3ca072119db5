; Whose birthday isn't known (page seven: task_10010076_1).
bg bg_4
right keeper_calm
left baiyou_happy
白柚: 今天过生日的有四位。都登记了。
{gn.myName}> 那你自己呢？
left baiyou_calm
白柚: 也登记了。
{gn.myName}> 哪一天？
wait 700
白柚: 在第七页。
