; Afterwards: nobody hurries.
bg bg_hearth
right keeper_calm
left 3014010
{gn.monName}: 点好了。那我走——
{gn.myName}> 坐下。
{gn.monName}: ……对。坐下。
wait 900
{gn.monName}: 现在干什么？
? 吃 -> eat
? 说说话 -> talk
[eat]
{gn.monName}: 原来它是软的。[l]我一直以为，是插蜡烛用的。
-> table
[talk]
{gn.monName}: 说什么？[l]我只会说“低头，吹”。
[table]
wait 900
{gn.myName}> 好了，收拾桌子。
left 3014010_happy
{gn.monName}: 我来！我来收！
sound effect_drop2
wait 900
{gn.monName}: 后面真好。[l]没有人催。
