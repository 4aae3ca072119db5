; In the middle of the fight at 云霄站: the whale half wakes.
@ transparent
left 5024010
云鲸: 呼……[l]再五分钟。
