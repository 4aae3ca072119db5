; The commission from the late train's time: whose board that is. The window was mended on the first day. Next: the stairs.
@ stopBgm
bg bg_stage_0506
music bgm_memory 0.6
right keeper_calm
left baiyou_hat_calm
白柚: 找到了。压在最底下，一张四十年前的委托书。
白柚: 修窗一扇。接单人……[l]您外婆。备注：明天来。
right keeper_surprised
{gn.myName}> 她明天来了吗？
白柚: 来了。三年前。[l]她说，不好意思，明天来晚了。
? 窗坏得厉害吗？ -> bad
? 她修了三年？ -> slow
[bad]
白柚: 插销松了。敲两下就好。
-> first
[slow]
白柚: 没有。插销松了，敲两下就好。
[first]
白柚: 她当天就敲了。
wait 900
right keeper_calm
{gn.myName}> 那她每晚在敲什么？
wait 900
sound effect_pot 0.4
: ……当。
wait 900
left baiyou_hat_sad
白柚: 这个，我没登记。
