using System.Text.Json;
using System.Text.Json.Nodes;

namespace Mirevo.Client.Economy;

/// <summary>What an activity remembers of a player beside its tasks, as JSON.</summary>
static class RecordParams
{
    extension(CSDTActivityRecord record)
    {
        /// <summary>Null if there is nothing that can be read.</summary>
        public JsonObject? Read()
        {
            if (record.Params.IsEmpty)
                return null;
            try
            {
                return JsonNode.Parse(record.Params.Span) as JsonObject;
            }
            catch (JsonException fault)
            {
                Log.Error($"The record of an activity can't be read, so parts of it are missing: {fault.Message}");
                return null;
            }
        }
    }

    extension(JsonObject json)
    {
        /// <summary>Numbers come as such or as text. Anything else counts as 0.</summary>
        public long Number(string name) => long.TryParse(json[name]?.ToString(), out var number) ? number : 0;
    }
}
