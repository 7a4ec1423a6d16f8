namespace Mirevo.Engine.Tests.Entities;

// Components of every kind that the storage treats in a way of its own.

struct Spot : IEntityData { public Vector3 Value; }
struct Small : IEntityData { public byte Value; }
struct Mark : IEntityData;
struct Left : IStateData { public int Value; }
struct LeftMark : IStateData;
struct Named : IEntityShared { public string? Name; }
struct Item : IEntityBuffer { public int Value; }
struct LeftItem : IStateBuffer { public int Value; }
class Thing { public int Value; }
sealed class SpecialThing : Thing;
