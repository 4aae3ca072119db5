; After the end: whoever is on shift at the window gets supper, too (task_1005009_2).
@ transparent
left stairs_calm
楼梯管理员: 你外婆天天上楼，给星星送汤。[l]我就天天重新数。
? 数到几了？ -> how
? 不烦吗？ -> dull
[how]
left stairs_sad
楼梯管理员: 数到你问我。[l]……一。
end
[dull]
left stairs_happy
楼梯管理员: 有人上去，有人下来。[l]楼梯就该这么用。
