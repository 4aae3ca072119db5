; A potato has found the star's light. Next: six pinches of 萤光粉.
@ transparent
right keeper_calm
left unlit_sad
星星: 我不亮了。光摔掉了，掉在一颗土豆那儿。
{gn.myName}> 去要回来？
星星: 它在给弟弟妹妹讲故事。[l]土豆以前，晚上都没有故事。
? 那你怎么办？ -> you
? 我再给你做一个 -> make
[you]
left unlit_calm
星星: 我少亮一点。[l]有六撮【萤光粉】就够。
end
[make]
left unlit_surprised
星星: 可以做？[l]……那要六撮【萤光粉】。小一点没关系。
