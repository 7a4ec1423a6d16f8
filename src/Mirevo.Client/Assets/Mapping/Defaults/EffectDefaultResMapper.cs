/*
 * Turns a path with "/effect/" into an empty one, whatever its name.
 */
namespace Mirevo.Client.Assets;

/// <summary>No effect.</summary>
public class EffectDefaultResMapper : DefaultResMapper
{
    public override string Key() => "/effect/";

    public override void Map(ref string path) => path = "";
}
