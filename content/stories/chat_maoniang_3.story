; Opening hours.
bg bg_4
left maoniang_happy
猫老板娘: 本店从早开到晚。中间那段，我睡着。
? 那谁收钱？ -> money
? 中间有多长？ -> long
[money]
猫老板娘: 猫。
wait 600
left maoniang_surprised
猫老板娘: ……它也睡着。
end
[long]
猫老板娘: 从早，[l]到晚。
