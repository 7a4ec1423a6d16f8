namespace Mirevo.Client.Render;

/// <summary>A trail that begins anew whenever it is shown.</summary>
public class TrailReseter : Component
{
    [Optional] public Trail? Trail;

    protected override void HookEnable() => (Trail ??= Get<Trail>())?.Clear();
}
