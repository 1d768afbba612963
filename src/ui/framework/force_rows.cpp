#include "ui/framework/force_rows.h"

#include "state/forces.h"
#include "state/functions.h"

std::vector<Row> forceRows(const Texts &texts, const Country &country)
{
    std::vector<Row> rows;
    for (const Force &force : allForces()) {
        const i64 number = force.count(country);
        rows.push_back(
            {.title = texts[force.name],
             .pictures = {{.picture = std::string(force.picture)}},
             .cells = {{.value = getFormatedAmount(number), .role = number == 0 ? Role::Caption : Role::Text}}});
    }
    return rows;
}
