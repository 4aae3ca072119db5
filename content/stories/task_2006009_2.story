; Why the road leads him astray. Next: wait for him.
bg bg_stage_0106
right keeper_calm
left 1001010_sad
路标: 对不起。[l]我们就想留他多走一会儿。
{gn.myName}> 为什么？
路标: 别人走路，只看前面。
wait 900
路标: 他问完路，[l]会跟路说谢谢。
wait 1500
right keeper_happy
{gn.myName}> 今晚让他直着走吧。
路标: 直着走，去哪儿？
{gn.myName}> 我家。
wait 900
left 1001010_happy
路标: 那得先练练。[l]从蘑菇屋的【林间路】进来，看我们走直的。
