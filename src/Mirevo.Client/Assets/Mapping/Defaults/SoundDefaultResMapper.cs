/*
 * Empties a path that contains "/sound/", so no file is named.
 */
namespace Mirevo.Client.Assets;

/// <summary>Silence.</summary>
public class SoundDefaultResMapper : DefaultResMapper
{
    public override string Key() => "/sound/";

    public override void Map(ref string path) => path = "";
}
