<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.8" tiledversion="1.8.2" name="terrain" tilewidth="32" tileheight="32" tilecount="14" columns="14">
 <image source="terrain.png" width="448" height="32"/>
</tileset>
