namespace Mirevo.Client.Assets;

/// <summary>Nothing can stand in for a window.</summary>
public class UIDefaultResMapper : DefaultResMapper
{
    public override string Key() => "/ui/";
}
