using System.Text;

namespace Mirevo.Engine;

/// <summary>A packaged file as it is.</summary>
public sealed class TextAsset(string name, byte[] bytes) : EngineObject
{
    public override string Name { get; set; } = name;
    public byte[] Bytes => bytes;
    public string Text => Encoding.UTF8.GetString(bytes);
}
