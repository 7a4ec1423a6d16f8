namespace Mirevo.Engine;

/// <summary>Where recipes and what they name are read from. Paths have slashes and begin at the source's root.</summary>
public interface IFileSource
{
    /// <summary>Null when there is no such file.</summary>
    Stream? Open(string path);

    /// <summary>Paths of all files directly in a folder with an ending such as ".fx", in order.</summary>
    IEnumerable<string> List(string folder, string ending);
}
