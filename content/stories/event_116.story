; A sweet has been planted. "true" finishes the event and gives its reward, "false" leaves it for later.
@ stopBgm
bg bg_farm
music bgm_daily 0.6
right keeper_calm
left kid_happy
镇上的孩子: 我在你家草地上，种了一颗糖！
? 先别踩那块地 -> later
? 什么时候长出来？ -> when
? 浇水了吗？ -> water
[when]
left kid_calm
镇上的孩子: 它说，等我不看的时候。[l]可我一直在看。
-> yes
[water]
left kid_surprised
镇上的孩子: 浇了。它就变小了。[l]它是不是怕生？
[yes]
event true
left kid_happy
镇上的孩子: 长出来分你一半！[l]这是定金。
end
[later]
event false
left kid_happy
镇上的孩子: 好！我站着守！[l]……我正站在上面。
