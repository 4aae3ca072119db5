; The letter gets a hand. Next: a postmark.
bg bg_city_4
right keeper_calm
left paipai_calm
拍拍婆婆: 我不会写字。纸拿稳。
sound effect_clap
wait 1200
: 信上多了一个手印。[l]还热着。
? 再写句“辛苦了” -> tired
? 再写句“慢慢走” -> slow
[tired]
拍拍婆婆: 不用写。[l]他一摸就知道。
end
[slow]
left paipai_happy
拍拍婆婆: 他已经很慢了。[l]他会当是夸他。
