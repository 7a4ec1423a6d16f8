namespace Mirevo.Client.Battle;

/// <summary>Goes at once.</summary>
public struct AutoDestroyForceClear : IEntityData;
