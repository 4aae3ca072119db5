; With each level the postman sees more of the ranch from afar (task_2005010_wait). Plays until level 40.
@ transparent
left maimai_calm
阿麦: 路说，它把他指过来了。[l]牧场满四十级，他就看得全了。
? 现在看得见哪儿？ -> see
? 他认得门吗？ -> door
[see]
left maimai_happy
阿麦: 看得见烟囱。[l]他说闻着像汤。
end
[door]
阿麦: 就一扇，好认。[l]立在草地当中那扇。
