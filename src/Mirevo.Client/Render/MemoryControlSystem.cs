namespace Mirevo.Client.Render;

/// <summary>Frees what is no longer used when memory grows short.</summary>
[AutoCreateSingleton]
public class MemoryControlSystem : ComponentSingleton<MemoryControlSystem>
{
    [Pending]
    public void TryUnloadIfNeeded() { }
}
