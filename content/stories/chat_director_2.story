; After the minute (task_1003011_2).
@ transparent
right keeper_calm
left director_calm
园长: 每天日落以后，我去推它一下。
{gn.myName}> 它自己会转了。
wait 700
园长: 我知道。
wait 900
left director_happy
园长: 它也知道。
