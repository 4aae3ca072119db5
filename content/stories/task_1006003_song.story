; It looks out for the next song (task_1006002_1). Plays until level 39.
@ transparent
right keeper_calm
left isle_calm
对面: 等一等。[l]下一趟歌，快漂到了。
{gn.myName}> 还有多久？
wait 700
left isle_happy
对面: 快了。[l]我先站好。
