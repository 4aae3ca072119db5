; The yarn from the fence ends at the smith, who knits under the table. Next: cloth for the lining.
bg bg_4
right keeper_calm
left smith_surprised
铁匠: 别拽！[l]……别拽。一拽，就少一排。
right keeper_surprised
{gn.myName}> 你在织毛衣？
left smith_calm
铁匠: 小点声。
wait 500
铁匠: 锤子怕冷。
? 锤子？ -> hammer
? 是你怕冷吧 -> you
[hammer]
铁匠: 冬天一握，它先哆嗦。[l]我手稳得很。
-> ask
[you]
铁匠: 我打铁的，我怕冷？[l]……是我怕它冷。
[ask]
right keeper_calm
铁匠: 还差个里子。要两匹【云絮布】，商店有。
left smith_happy
铁匠: 别跟猫老板娘说是毛线。[l]她会来睡。
