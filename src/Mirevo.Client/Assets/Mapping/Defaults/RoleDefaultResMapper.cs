/*
 * Changes the last two path parts and stores the result in _Value, so that DefaultResMapperMgr
 * gives later role paths the same replacement.
 */
namespace Mirevo.Client.Assets;

/// <summary>The first avatar.</summary>
public class RoleDefaultResMapper : DefaultResMapper
{
    const string Folder = "p001", File = "p001_q0.ab";

    public override string Key() => "role/templates/p";

    public override void Map(ref string path)
    {
        var parts = path.Split('/');
        parts[^1] = File;
        if (parts.Length > 1)
            parts[^2] = Folder;
        _Value = path = string.Join('/', parts);
    }
}
