using System.Text.Json;

namespace Mirevo.Client.Economy;

/// <summary>What a web service recommends to the player.</summary>
public class RecommendConfig
{
    /// <summary>Of the service, from the login; empty if there is none.</summary>
    public string url = "";
    public int code;
    public string message = "";
    public Dictionary<string, string> datas = [];

    public bool isSuccess => message == "success";

    /// <summary>Members that the answer lacks stay as they are.</summary>
    /// <exception cref="JsonException">It isn't an object.</exception>
    public void Read(string answer)
    {
        using var json = JsonDocument.Parse(answer);
        if (json.RootElement.ValueKind != JsonValueKind.Object)
            throw new JsonException("The answer isn't an object.");
        foreach (var member in json.RootElement.EnumerateObject())
            switch (member.Name)
            {
                case "data" when member.Value.ValueKind == JsonValueKind.Object:
                    datas = member.Value.EnumerateObject().ToDictionary(entry => entry.Name, entry => entry.Value.ToString());
                    break;
                case "code" when int.TryParse(member.Value.ToString(), out var number):
                    code = number;
                    break;
                case "message":
                    message = member.Value.ToString();
                    break;
            }
    }
}
