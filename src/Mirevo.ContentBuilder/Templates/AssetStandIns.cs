using System.Runtime.CompilerServices;
using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <summary>
/// Objects that stand for packaged assets while a template is built: they have the right sizes, so that layouts come out
/// right, and know where the asset will be found.
/// </summary>
sealed class AssetStandIns(IReadOnlyDictionary<string, SpriteInfo> sprites, IReadOnlySet<string> graphs)
{
    readonly Dictionary<string, Sprite> _made = [];
    readonly ConditionalWeakTable<EngineObject, object> _addresses = [];

    public Sprite? Sprite(string name)
    {
        lock (_made)
        {
            if (_made.TryGetValue(name, out var known))
                return known;
            if (!sprites.TryGetValue(name, out var info))
                return null;
            var texture = new Texture((int)MathF.Ceiling(info.Size.X), (int)MathF.Ceiling(info.Size.Y)) { Name = name };
            var sprite = new Sprite(texture, new Vector4(info.Border.X, info.Border.W, info.Border.Z, info.Border.Y));
            _made.Add(name, sprite);
            _addresses.Add(sprite, new AssetAddress(info.Bundle, name));
            return sprite;
        }
    }

    public AnimatorGraph? Graph(string name)
    {
        if (!graphs.Contains(name))
            return null;
        var graph = new AnimatorGraph(name, [], []);
        _addresses.Add(graph, new AssetAddress(GraphStep.Bundle, name));
        return graph;
    }

    public AssetAddress? AddressOf(EngineObject standIn) => _addresses.TryGetValue(standIn, out var address) ? (AssetAddress)address : null;
}
