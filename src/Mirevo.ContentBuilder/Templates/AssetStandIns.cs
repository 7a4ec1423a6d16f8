using System.Runtime.CompilerServices;
using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <summary>
/// Objects that stand for packaged assets while a template is built: they have the right sizes, so that layouts come out
/// right, and know where the asset will be found.
/// </summary>
sealed class AssetStandIns(IReadOnlyDictionary<string, SpriteInfo> sprites, IReadOnlySet<string> graphs)
{
    readonly Dictionary<string, Sprite> made = [];
    readonly ConditionalWeakTable<EngineObject, object> addresses = [];

    public Sprite? Sprite(string name)
    {
        lock (made)
        {
            if (made.TryGetValue(name, out var known))
                return known;
            if (!sprites.TryGetValue(name, out var info))
                return null;
            var texture = new Texture((int)MathF.Ceiling(info.Size.X), (int)MathF.Ceiling(info.Size.Y)) { Name = name };
            var sprite = new Sprite(texture, new Vector4(info.Border.X, info.Border.W, info.Border.Z, info.Border.Y));
            made.Add(name, sprite);
            addresses.Add(sprite, new AssetAddress(info.Bundle, name));
            return sprite;
        }
    }

    public AnimatorGraph? Graph(string name)
    {
        if (!graphs.Contains(name))
            return null;
        var graph = new AnimatorGraph(name, [], []);
        addresses.Add(graph, new AssetAddress(GraphStep.Bundle, name));
        return graph;
    }

    public AssetAddress? AddressOf(EngineObject standIn) => addresses.TryGetValue(standIn, out var address) ? (AssetAddress)address : null;
}
