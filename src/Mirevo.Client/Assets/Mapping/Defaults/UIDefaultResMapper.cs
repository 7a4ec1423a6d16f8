namespace Mirevo.Client.Assets;

/// <summary>Windows have no replacement.</summary>
public class UIDefaultResMapper : DefaultResMapper
{
    public override string Key() => "/ui/";
}
