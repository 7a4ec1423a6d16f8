/*
 * Collects the registered mappers once, on first use of Instance, and sends a missing path to the
 * first one whose key it contains. A mapper's fixed value goes before its Map method.
 */
namespace Mirevo.Client.Assets;

/// <summary>Finds the replacement for a missing resource.</summary>
public class DefaultResMapperMgr
{
    static DefaultResMapperMgr? _instance;

    public readonly Dictionary<string, DefaultResMapper> KeyMapper = [];

    DefaultResMapperMgr()
    {
        // Keys must be present and unique, or Add throws.
        foreach (var type in TypeFactory.GetTypes(typeof(DefaultResMapper)))
            if (TypeFactory.CreateInstance(type.Name) is DefaultResMapper mapper)
                KeyMapper.Add(mapper.Key()!, mapper);
    }

    public static DefaultResMapperMgr Instance => _instance ??= new DefaultResMapperMgr();

    public void Map(ref string path)
    {
        foreach (var (key, mapper) in KeyMapper)
        {
            if (!path.Contains(key))
                continue;
            if (mapper.Value() is { Length: > 0 } value)
                path = value;
            else
                mapper.Map(ref path);
            return;
        }
        // The path stays unchanged.
        Log.Error($"默认资源无法匹配:{path}");
    }
}
