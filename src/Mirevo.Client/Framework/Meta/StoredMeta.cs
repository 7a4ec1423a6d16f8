namespace Mirevo.Client.Framework;

static class StoredMeta
{
    /// <summary>Updates a record of the right class, or creates a new one.</summary>
    public static object? Restore(object? present, Type? metaType, string? stored)
    {
        if (metaType == null)
            return null;
        if (present?.GetType() != metaType)
            return RecordJson.Read(stored, metaType) ?? TypeFactory.CreateInstance(metaType);
        RecordJson.ReadOver(stored, present);
        return present;
    }
}
