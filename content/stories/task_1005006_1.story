; The pot of main_1007_2. She won't touch it, and the 灯羽 can't pass a lamp (task_1005005_1), so it has been at her tavern. The pot has to be carried across 铁雨滩, where one wears pots. Next: that.
bg bg_city_5
right keeper_calm
left maoniang_calm
猫老板娘: 你那只灯羽，停在我的灯上不走。[l]它说：“又及，把锅带上。”
right keeper_surprised
{gn.myName}> 你不是说过，不碰那口锅吗？
wait 600
猫老板娘: 没碰。
sound effect_build
shake bg 8 0 0.85
猫老板娘: ……我用扫帚推的。[l]推了四个镇。
right keeper_calm
? 它有点沉 -> heavy
? 路上要过铁雨滩 -> iron
[heavy]
猫老板娘: 扣头上就不沉了。[l]沉的就是你了。
end
[iron]
left maoniang_happy
猫老板娘: 那正好。这边的人，头上都扣着一口。
