namespace Mirevo.Client.Battle;

/// <summary>The battle module's object behind the entity.</summary>
public struct CPPPtr : IEntityData
{
    public IntPtr cppPointer;
}
