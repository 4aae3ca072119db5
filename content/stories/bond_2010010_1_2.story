; Behind the smile on the lid, nobody sees it. So nobody comes at all.
bg bg_farm
right keeper_happy
left 2010010
{gn.myName}> 画好了！这张脸，谁见了都喜欢。
{gn.monName}: 那我呢。
{gn.myName}> 你躲到锅后面，别出声。
out left
wait 900
right keeper_calm
: 六点。锅盖在笑。[l]没有人来。
wait 1200
: 六点半。锅盖还在笑。[l]蚂蚁也没有来。
wait 1500
: 锅后面，有谁小声说：[l]“……盐放多了？”
wait 1500
sound effect_knock 0.4
: 有人敲了敲锅。敲得很低。
wait 700
: 是蚂蚁。[l]新来的客人，躲在蚂蚁后面。
蚂蚁: 这位一直笑。[l]我们有点怕。
wait 900
蚂蚁: 请问，凶的那位在吗？
wait 1800
left 2010010
{gn.monName}: ……在。
wait 1200
{gn.monName}: 烦死了。[l]都去洗手。
