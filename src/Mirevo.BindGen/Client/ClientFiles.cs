/*
 * Generates the source texts of the client's binding: one for the enumerations, then one per
 * module. The sequence is lazy, so a module is generated only when the caller asks for the next
 * item. Within a module, several writers append to the same CodeWriter in turn.
 */
using Mirevo.BindGen.Model;

namespace Mirevo.BindGen.Client;

/// <summary>The client's side: enumerations, then per module its entry table, proxies, callback slots and functions.</summary>
static class ClientFiles
{
    const string Namespace = "Mirevo.Client.NativeBinding";

    public static IEnumerable<(string Name, CodeWriter Code)> Write(Description description)
    {
        var enums = new CodeWriter(Namespace);
        foreach (var (name, values) in description.Enums)
        {
            // Disposed at the end of each pass, after the value lines, so that the block encloses
            // them.
            using var body = enums.Block($"public enum {name}");
            foreach (var (value, number) in values)
                enums.Line($"{value} = {number},");
        }
        yield return ("Enums", enums);

        foreach (var module in description.Modules)
        {
            var code = new CodeWriter(Namespace, "System.Collections", "System.Runtime.InteropServices");
            // One Types and one ProxyWriter serve all writers of the module that need them.
            var types = new Types(description, module);
            var proxies = new ProxyWriter(description, module, types);
            new EntryTableWriter(description, module, types).Write(code);
            proxies.Write(code);
            foreach (var type in module.Classes)
                SlotsWriter.WriteConnector(code, types, module.EntryTable, type);
            ModuleClassWriter.Write(code, module, proxies);
            yield return (module.Name, code);
        }
    }
}
