; At the ranch after the end: her tavern is open all the same (chat_maoniang_3), and everybody still comes to supper.
@ transparent
right keeper_calm
left maoniang_calm
猫老板娘: 我在这儿，店开着。
? 谁看店？ -> shop
? 客人怎么办？ -> guests
[shop]
猫老板娘: 没人。[l]昨天一数，多了一条鱼。
end
[guests]
left maoniang_happy
猫老板娘: 也在这儿。[l]你数数碗。
