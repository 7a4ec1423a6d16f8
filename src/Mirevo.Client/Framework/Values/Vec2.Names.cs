global using ByteVec2 = Mirevo.Client.Framework.Vec2<byte, ushort>;
global using SbyteVec2 = Mirevo.Client.Framework.Vec2<sbyte, short>;
global using ShortVec2 = Mirevo.Client.Framework.Vec2<short, int>;
global using UshortVec2 = Mirevo.Client.Framework.Vec2<ushort, uint>;
global using IntVec2 = Mirevo.Client.Framework.Vec2<int, long>;
global using UintVec2 = Mirevo.Client.Framework.Vec2<uint, ulong>;
