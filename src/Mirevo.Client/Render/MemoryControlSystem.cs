namespace Mirevo.Client.Render;

/// <summary>Frees unused resources when memory runs low.</summary>
[AutoCreateSingleton]
public class MemoryControlSystem : ComponentSingleton<MemoryControlSystem>
{
    [Pending]
    public void TryUnloadIfNeeded() { }
}
