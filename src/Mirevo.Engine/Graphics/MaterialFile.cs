using System.Text.Json.Nodes;

namespace Mirevo.Engine;

/// <summary>
/// Materials as they are packaged: the name of a shader, and numbers for its values. Textures are set by those who use it.
/// </summary>
public static class MaterialFile
{
    public static byte[] Write(Material material)
    {
        var values = new JsonObject();
        foreach (var (id, number) in material.Values.Numbers)
            values[id.ToString()] = new JsonArray(number.X, number.Y, number.Z, number.W);
        var file = new JsonObject { ["shader"] = material.Shader.Name, ["values"] = values };
        return System.Text.Encoding.UTF8.GetBytes(file.ToJsonString());
    }

    /// <exception cref="InvalidDataException">The shader is unknown.</exception>
    public static Material Read(byte[] bytes, string name)
    {
        var file = JsonNode.Parse(bytes)!;
        var shader = (string?)file["shader"] ?? "";
        var material =
            new Material(Shader.Find(shader) ?? throw new InvalidDataException($"there is no shader '{shader}'")) { Name = name };
        foreach (var (id, value) in file["values"]!.AsObject())
            if (value is JsonArray { Count: 4 } numbers)
                material.Set(id, new Vector4((float)numbers[0]!, (float)numbers[1]!, (float)numbers[2]!, (float)numbers[3]!));
        return material;
    }
}
