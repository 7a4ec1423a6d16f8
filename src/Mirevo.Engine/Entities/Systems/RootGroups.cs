namespace Mirevo.Engine;

/// <summary>Before everything else that entities do in a frame.</summary>
[NoAutoCreate]
public sealed class InitialisationGroup : EntitySystemGroup;

/// <summary>Where systems run that name no group.</summary>
[NoAutoCreate]
public sealed class SimulationGroup : EntitySystemGroup;

/// <summary>After the late updates, when every node has its place for this frame.</summary>
[NoAutoCreate]
public sealed class PresentationGroup : EntitySystemGroup;
