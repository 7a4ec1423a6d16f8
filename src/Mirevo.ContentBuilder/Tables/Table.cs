using System.Collections;
using Google.Protobuf;
using Google.Protobuf.Reflection;

namespace Mirevo.ContentBuilder;

/// <summary>A table that was read, with the line of each row for messages about it.</summary>
sealed class Table
{
    const string Rows = "Datas";

    readonly List<(IMessage Row, SourceLine Line)> rows = [];

    public Table(SourceFile file, MessageDescriptor type, FaultList faults)
    {
        if (file.Text.TrimStart().StartsWith('{'))
        {
            Message = ReadRecord(file, type);
            return;
        }
        Message = type.Parser.ParseFrom(ByteString.Empty);
        var field = type.FindFieldByName(Rows) ?? throw file.Fault(1, "MC202", $"'{type.Name}' is a single record: write it as {{ … }}");
        var target = (IList)field.Accessor.GetValue(Message);
        foreach (var line in file.Lines().Where(line => line.Text is not ("[" or "]")))
            faults.Try(() =>
            {
                var row = ReadRow(line, field.MessageType);
                target.Add(row);
                rows.Add((row, line));
            });
    }

    public IMessage Message { get; }

    public IEnumerable<(T Row, SourceLine Line)> RowsOf<T>() where T : IMessage => rows.Select(row => ((T)row.Row, row.Line));

    static IMessage ReadRow(SourceLine line, MessageDescriptor type)
    {
        var text = line.Text.TrimEnd(',');
        if (!text.StartsWith('{') || !text.EndsWith('}')) throw line.Fault("MC202", "each row stands on a line of its own: { … }");
        try
        {
            return JsonParser.Default.Parse(text, type);
        }
        catch (Exception exception) when (exception is InvalidProtocolBufferException or InvalidJsonException)
        {
            throw line.Fault("MC203", exception.Message);
        }
    }

    static IMessage ReadRecord(SourceFile file, MessageDescriptor type)
    {
        try
        {
            return JsonParser.Default.Parse(file.Text, type);
        }
        catch (Exception exception) when (exception is InvalidProtocolBufferException or InvalidJsonException)
        {
            throw file.Fault(LineOf(file, exception.Message), "MC203", exception.Message);
        }
    }

    /// <summary>The parser tells no place, but it quotes the word that it stumbled over.</summary>
    static int LineOf(SourceFile file, string message)
    {
        var word = message.Split('\'', '"') is [_, { Length: > 0 } quoted, ..] ? quoted : message.Split(' ')[^1];
        var at = file.Text.IndexOf(word, StringComparison.Ordinal);
        return at < 0 ? 1 : 1 + file.Text.AsSpan(0, at).Count('\n');
    }
}
