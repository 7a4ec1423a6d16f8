namespace Mirevo.Client.App;

/// <summary>Reads and writes arrays as JSON objects with one member, "Items".</summary>
public static class JsonHelper
{
    /// <summary>Null for text that can't be read.</summary>
    public static T[]? FromJson<T>(string json)
    {
        var wrapper = new Wrapper<T>();
        return RecordJson.ReadOver(json, wrapper) ? wrapper.Items : null;
    }

    /// <param name="prettyPrint">Writes each value on its own line.</param>
    public static string ToJson<T>(T[] array, bool prettyPrint = false) => RecordJson.Write(new Wrapper<T> { Items = array }, prettyPrint);

    class Wrapper<T>
    {
        public T[]? Items;
    }
}
