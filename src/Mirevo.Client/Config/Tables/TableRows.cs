using Google.Protobuf.Collections;

namespace Mirevo.Client.Config;

/// <summary>Gives access to the rows of a table message, which are always called "Datas".</summary>
static class TableRows<T, TElement>
{
    static readonly Func<T, RepeatedField<TElement>>? _field =
        typeof(T).GetProperty("Datas", typeof(RepeatedField<TElement>))?.GetMethod?.CreateDelegate<Func<T, RepeatedField<TElement>>>();

    public static RepeatedField<TElement>? Of(T? table) => table == null ? null : _field?.Invoke(table);
}
