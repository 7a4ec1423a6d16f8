namespace Mirevo.Client.Assets;

public class ABVersionEntry
{
    public string Name = "";
    public UInt128 HashCode;
    public string[] Dependencies = [];
}
