/*
 * Declares minimal component types, one for each storage interface used here, and a command system
 * marked NoAutoCreate.
 */
namespace Mirevo.Client.Tests.Battle;

struct Amount : IEntityData { public int Value; }
struct Flag : IEntityData;
struct Kept : IStateData { public int Value; }
record struct KeptItem(int Value) : IStateBuffer;
record struct KeptShare(string Value) : IStateShared;

[NoAutoCreate]
sealed class Barrier : EndFrameEntityCommandSystemBase;
