; 云鲸, bond 3: three days of hiccups, so three days of rain.
event true
bg bg_farm
right maimai_sad
sound skill_water
left 5024010_surprised
{gn.monName}: 嗝。
阿麦> 三天了！出着太阳下雨！我的衣服洗了四遍，[l]没有一遍是我洗的。
{gn.monName}: 嗯——对不——嗝。
? 吓它一跳 -> yes
? 喝口水？ -> water
[water]
阿麦> 它喝的就是水！你看下的是什么！
[yes]
right maimai_happy
阿麦> 拿六颗【脆莓】，一起咬。咔嚓一声，隔壁都听得见。[l]我就是隔壁，我知道。
