using System.Reflection;
using Kelvo.Zanbo.Linqo;

namespace Kelvo.Zanbo.Tests;

public class FamilyTests
{
    /// <summary>The facade is written from these marks: a service whose family isn't marked would be missing there.</summary>
    [Fact]
    public void EveryServiceBelongsToAFamily()
    {
        using var play = new Playthrough();
        var types = ReflectionUtil.GetTypes(ReflectionUtil.GetAssemblies(ReflectionUtil.CommonAsmExceptions)).ToList();
        var families = types
            .Where(type => type.IsDefined(typeof(LinqoModuleAttribute)))
            .ToDictionary(type => type.GetCustomAttribute<LinqoModuleAttribute>()!.ModuleName);
        var services = types
            .SelectMany(type => type.GetMethods())
            .Select(method => method.GetCustomAttribute<LinqoAttribute>())
            .OfType<LinqoAttribute>();
        Assert.Empty(services.Select(service => service.ModuleType).Except(families.Values));
    }
}
