; The cliff keeps all applause. The first was one pair of cold hands, with half a loaf (task_1001001_0). Another page seven.
@ stopBgm
bg bg_echo
music bgm_memory 0.6
right keeper_mitten_calm
left paipai_calm
拍拍婆婆: 全谷的掌声，都存在这儿。[l]最早的一下，在最里面。听。
wait 900
sound effect_clap
wait 900
sound effect_clap
wait 900
right keeper_mitten_surprised
{gn.myName}> 只有一个人？
拍拍婆婆: 那年我七岁。从前，叶子落就落了，没人抬头。
right keeper_mitten_calm
拍拍婆婆: 有个过路的姑娘，站在树底下，忽然拍起手来。
wait 600
拍拍婆婆: 叶子全都回了头。[l]第二天，落得好看多了。
? 她是谁？ -> who
? 她喜欢叶子？ -> like
[who]
拍拍婆婆: 没留名字。[l]分了我半个面包。
-> cold
[like]
拍拍婆婆: 我也这么问。[l]她分了我半个面包。
[cold]
拍拍婆婆: 她说，她是手冷。
wait 900
right keeper_mitten_happy
{gn.myName}> 石缝里有张纸。
外婆的信> 第七页。手冷了，就拍一拍。[l]说不定，正好有谁落下来。
