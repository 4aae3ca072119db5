; The pot of main_1007_2. It has to be carried across 铁雨滩, where one wears pots. Next: that.
bg bg_4
right keeper_calm
left maoniang_surprised
猫老板娘: 借锅？那口锅？
{gn.myName}> 外婆要的。
wait 600
left maoniang_calm
猫老板娘: 拿去。我说过不碰。
sound effect_build
shake bg 8 0 0.85
猫老板娘: ……我用扫帚推的。不算碰。
? 它有点沉 -> heavy
? 路上要过铁雨滩 -> iron
[heavy]
猫老板娘: 扣头上就不沉了。[l]沉的就是你了。
end
[iron]
left maoniang_happy
猫老板娘: 那正好。那边的人，头上都扣着一口。
