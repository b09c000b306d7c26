#include "game/Features/Trigger/Expressions/BoolParser.h"

namespace vantor::trigger {

// Evaluation recurses over the tree, so the size of a server's expression is bounded.
static constexpr size_t MaxExpressionTokens = 1000;

Ptr<ExpressionTreeNode> BoolParser::GetRootExpressionNode(std::string_view expression) {
  BoolParser parser(expression);
  if (parser.tokens.size() > MaxExpressionTokens) return nullptr;
  for (bool changed = true; changed;) {
    changed = parser.CombineInnerNodes();
    changed |= parser.ClearBrackets();
  }
  const auto* root = parser.tokens.size() == 1 ? std::get_if<Operand>(&parser.tokens.front()) : nullptr;
  return root ? *root : nullptr;
}

BoolParser::BoolParser(std::string_view expression) {
  while (!expression.empty()) {
    const size_t length = std::min(expression.find_first_of(" ()"), expression.size());
    if (length > 0)
      tokens.push_back(ReadWord(expression.substr(0, length)));
    else if (expression.front() != ' ')
      tokens.emplace_back(expression.front() == '(' ? Bracket::Open : Bracket::Close);
    expression.remove_prefix(std::max<size_t>(length, 1));
  }
}

BoolParser::Token BoolParser::ReadWord(std::string_view word) {
  for (const auto logicalOperator : {LoogicalOperator::AND, LoogicalOperator::OR, LoogicalOperator::XOR})
    if (word == ToName(logicalOperator)) return logicalOperator;
  return Operand(New<ExpressionEndTreeNode>(std::string(word)));
}

bool BoolParser::CombineInnerNodes() {
  const size_t before = tokens.size();
  for (size_t i = 0; i + 2 < tokens.size();) {
    const auto *left = std::get_if<Operand>(&tokens[i]), *right = std::get_if<Operand>(&tokens[i + 2]);
    const auto* logicalOperator = std::get_if<LoogicalOperator>(&tokens[i + 1]);
    if (left && logicalOperator && right) {
      tokens[i] = Operand(New<ExpressionInnerTreeNode>(*left, *logicalOperator, *right));
      tokens.erase(tokens.begin() + std::ptrdiff_t(i) + 1, tokens.begin() + std::ptrdiff_t(i) + 3);
    } else {
      ++i;
    }
  }
  return tokens.size() != before;
}

// Removes every pair that holds one token at most.
bool BoolParser::ClearBrackets() {
  const size_t before = tokens.size();
  for (size_t open = tokens.size(); open-- > 0;) {
    const size_t close = IsBracket(open + 1, Bracket::Close) ? open + 1 : open + 2;
    if (!IsBracket(open, Bracket::Open) || !IsBracket(close, Bracket::Close)) continue;
    tokens.erase(tokens.begin() + std::ptrdiff_t(close));
    tokens.erase(tokens.begin() + std::ptrdiff_t(open));
  }
  return tokens.size() != before;
}

bool BoolParser::IsBracket(size_t index, Bracket bracket) const {
  const auto* found = index < tokens.size() ? std::get_if<Bracket>(&tokens[index]) : nullptr;
  return found && *found == bracket;
}

}  // namespace vantor::trigger
